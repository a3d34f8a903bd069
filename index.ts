import '#/app/registerRoot'
