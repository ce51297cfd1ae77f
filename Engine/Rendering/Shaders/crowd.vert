layout(location = 0) in vec2 aCorner;
layout(location = 1) in vec3 aPlace;
layout(location = 2) in vec4 aFirst;    // what the left one wears; the last number is sunlight
layout(location = 3) in vec4 aSecond;   // what the right one wears; the last number is chance
uniform mat4 uView;
uniform mat4 uPlacing;
uniform vec3 uRight;
uniform vec3 uEye;
uniform vec2 uOffset;
uniform vec4 uMood;     // share of them that stirs, and how high they jump
uniform float uTime;
out vec2 skin;
out vec3 first;
out vec3 second;
out vec3 flesh;
out vec3 hair;
out float sun;
out float far;
out float height;

void main()
{
    float chance = aSecond.a, other = fract(chance * 17.3), third = fract(chance * 61.7);
    float stirs = step(other, uMood.x);
    float jump = abs(sin(uTime * (5.0 + 3.0 * third) + chance * 40.0)) * uMood.y * stirs;
    vec3 world = (uPlacing * vec4(aPlace, 1)).xyz + uRight * (aCorner.x - .5) * 1.02 + vec3(0, aCorner.y * 1.28 + jump * .25, 0);
    // Eight moments; who keeps still stays in his first.
    float moment = stirs * (uOffset.y + floor(third * 8.0) * .125);
    skin = vec2((floor(chance * 8.0) + .02 + aCorner.x * .96) * .125, fract(moment) + (.04 + .96 * (1.0 - aCorner.y)) * .125);
    first = aFirst.rgb * aFirst.rgb;
    second = aSecond.rgb * aSecond.rgb;
    flesh = mix(vec3(.10, .045, .025), vec3(.50, .29, .18), fract(chance * 29.1));
    float grey = fract(chance * 83.9);
    hair = grey > .9 ? vec3(.30) : mix(vec3(.010, .008, .007), vec3(.17, .09, .035), grey * grey);
    sun = aFirst.a;
    far = distance(world, uEye);
    height = aCorner.y;
    gl_Position = uView * vec4(world, 1);
}
