// The whole playing surface: mown grass, the square with its strips, and the pitch with its lines.
in vec3 place;
uniform sampler2D uSkin;    // across: how the grass is mown along x (upper half) and along z (lower half)
uniform sampler2D uNoise;
uniform sampler2D uLie;     // over the whole ground: sunlight past the stands, wear, and shade along the boards
uniform sampler2D uPitch;
uniform vec4 uTint;
out vec4 pixel;

float line(float distance, float half_, float blur) { return clamp((half_ - abs(distance)) / blur + .5, 0.0, 1.0); }

void main()
{
    vec2 p = place.xz;
    vec4 lie = texture(uLie, p * (1.0 / 180.0) + .5);
    float fine = texture(uNoise, p * vec2(2.9, 2.1)).r, middle = texture(uNoise, p * .55).r;
    vec2 wide = texture(uNoise, p * vec2(.061, .043)).gb;

    float mown = texture(uSkin, vec2(p.x * (1.0 / 8.4), .25)).r * .62 + texture(uSkin, vec2(p.y * (1.0 / 10.8), .75)).r * .38;
    float grain = (middle - .5) * .95 + (wide.x - .5) * .75 + (fine - .5) * 1.1;
    vec3 c = mix(vec3(.040, .112, .014), vec3(.098, .210, .026), .08 + .84 * mown + grain * .40) * uTint.rgb;
    c = mix(c, vec3(.20, .205, .07), lie.g * (.45 + .5 * wide.y));

    if (abs(p.x) < 15.0 && abs(p.y) < 14.5) {
        float inside = clamp((14.2 - abs(p.x)) / 1.6, 0.0, 1.0) * clamp((13.6 - abs(p.y)) / 2.2, 0.0, 1.0);
        float strip = fract(sin(floor(p.x / 3.05 + .5) * 12.7) * 43.7);
        vec3 square = mix(vec3(.115, .205, .035), vec3(.19, .235, .07), strip * .8) * (1.0 + grain * .42);
        c = mix(c, square, smoothstep(0.0, 1.0, inside + (wide.x - .5) * .9 * (1.0 - inside)) * .72);

        vec2 blur = fwidth(p) + .004;
        float pitch = clamp((1.525 - abs(p.x)) / (blur.x + .08), 0.0, 1.0) * clamp((11.6 - abs(p.y)) / .5, 0.0, 1.0);
        if (pitch > 0.0) {
            vec3 soil = texture(uPitch, p * vec2(1.0 / 3.2, 1.0 / 24.0) + .5).rgb;
            soil = soil * soil * (.86 + .28 * fine);
            float z = abs(p.y), x = abs(p.x);
            float paint = line(z - 8.8, .026, blur.y) * step(x, 1.83) + line(z - 10.0, .022, blur.y) * step(x, 1.32)
                + line(x - 1.32, .022, blur.x) * step(8.8, z) * step(z, 11.2);
            c = mix(c, mix(soil, vec3(.92), clamp(paint, 0.0, 1.0) * .9), pitch);
        }
    }
    float sun = lie.r;
    if (sun > .01) sun *= sunlight(place, .0006);
    pixel = finish(lit(c, vec3(0, 1, 0), sun) * (.72 + .28 * lie.b), distance(place, uEye));
}
