// Polished gold: it shows the sky, the crowd all round and the lawn, bent by its shape, and the lamps as bright points.
in vec3 place;
in vec3 normal;
in vec4 colour;
out vec4 pixel;

void main()
{
    vec3 n = normalize(normal), look = normalize(place - uEye), way = reflect(look, n);
    float turn = atan(way.x, way.z), light = .35 + .65 * dot(uSkyColour, vec3(.4));
    vec3 sky = mix(vec3(1.55, 1.5, 1.4), vec3(.55, .62, .75), smoothstep(.25, .95, way.y)) * light;
    // Who stands near is a tall dark streak in it, and the gaps between them are bright.
    float gap = smoothstep(-.45, .75, .6 * sin(turn * 2.0 + 2.2) + .4 * sin(turn * 5.0 + .6));
    vec3 crowd = vec3(.16, .13, .11) * (.5 + 1.6 * gap + .35 * sin(turn * 17.0 + way.y * 30.0)) * light;
    vec3 lawn = (vec3(.34, .33, .16) * light + .12 * uSunColour * vec3(.6, .6, .25)) * mix(.16, 1.9, gap);
    vec3 world = mix(lawn, crowd, smoothstep(-.16, -.06, way.y));
    world = mix(world, sky, smoothstep(.22, .34, way.y));
    float lamp = max(dot(way, uSun), 0.0);
    world += uSunColour * (3.0 * pow(lamp, 180.0) + .35 * pow(lamp, 12.0));
    for (int i = 0; i < uMasts; i++) world += uOtherColours[i].rgb * 3.0 * pow(max(dot(way, uOthers[i].xyz), 0.0), 180.0);
    // At its edges every metal is white.
    vec3 tint = mix(vec3(1.0, .62, .22), vec3(1.0, .93, .78), pow(1.0 - max(-dot(look, n), 0.0), 4.0));
    pixel = finish(colour.rgb * tint * (world * 1.15 + .06), distance(place, uEye));
}
