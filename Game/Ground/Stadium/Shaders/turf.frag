// The playing surface: mown grass everywhere, STRIPS for the square, PITCH for the soil and the lines on it.
#ifdef PITCH
#define STRIPS
#endif
in vec3 place;
uniform sampler2D uSkin;    // one texel: how strongly it is mown along the pitch and across it
uniform sampler2D uNoise;
uniform sampler2D uLie;     // over the whole ground, turned with the stands: see TurfPaint.Lie
uniform vec4 uTurn;         // cosine and sine of that turn
uniform sampler2D uPitch;
uniform vec4 uTint;
uniform sampler2D uGroundShadow;    // shadows of figures, a light in each colour
uniform vec3 uGroundShadowAcross;
uniform vec3 uGroundShadowUp;
uniform vec3 uLevelLight;           // all lights together on level ground, and their shares of it
uniform vec4 uLevelShares;
out vec4 pixel;

// Light and dark by turns, as wide as a mower's lane; further away the edges blur instead of flickering.
float lanes(float at)
{
    return clamp((abs(fract(at * .5) - .5) * 4.0 - 1.0) * min(9.0, .6 / fwidth(at)), -1.0, 1.0);
}

float line(float distance, float half_, float blur) { return clamp((half_ - abs(distance)) / blur + .5, 0.0, 1.0); }

void main()
{
    vec2 p = place.xz;
    vec4 lie = texture(uLie, vec2(p.x * uTurn.x - p.y * uTurn.y, p.x * uTurn.y + p.y * uTurn.x) * (1.0 / 180.0) + .5);
    vec2 blades = texture(uNoise, p * vec2(.725, .525)).rb;
    float fine = blades.x, middle = blades.y;
    vec2 mown = texelFetch(uSkin, ivec2(0), 0).rg;
    float grain = (middle - .5) * .95 + (lie.a - .5) * .75 + (fine - .5) * 1.1;
    vec3 c = mix(vec3(.036, .102, .018), vec3(.084, .190, .034),
        .5 + .42 * (lanes(p.x * (1.0 / 4.2)) * mown.x + lanes(p.y * (1.0 / 5.4)) * mown.y) + grain * .40) * uTint.rgb;
    // Bowlers tread a lane behind each wicket.
    float lane = max(0.0, 1.0 - p.x * p.x * .035 - (abs(p.y) - 23.0) * (abs(p.y) - 23.0) * .006);
    c = mix(c, vec3(.20, .205, .07), min(1.0, lie.g + lane * lane * (.35 + .3 * lie.a)));

#ifdef STRIPS
    float inside = clamp((14.2 - abs(p.x)) / 1.6, 0.0, 1.0) * clamp((13.6 - abs(p.y)) / 2.2, 0.0, 1.0);
    float strip = fract(sin(floor(p.x / 3.05 + .5) * 12.7) * 43.7);
    vec3 square = mix(vec3(.115, .205, .035), vec3(.19, .235, .07), strip * .8) * (1.0 + grain * .42);
    c = mix(c, square, smoothstep(0.0, 1.0, inside + (lie.a - .5) * .9 * min(1.0, inside * 4.0) * (1.0 - inside)) * .72);
#endif
#ifdef PITCH
    vec2 blur = fwidth(p) + .004;
    float pitch = clamp((1.525 - abs(p.x)) / (blur.x + .08), 0.0, 1.0) * clamp((11.6 - abs(p.y)) / .5, 0.0, 1.0);
    vec3 soil = texture(uPitch, p * vec2(1.0 / 3.2, 1.0 / 24.0) + .5).rgb;
    soil = soil * soil * (.86 + .28 * fine);
    float z = abs(p.y), x = abs(p.x);
    float paint = line(z - 8.8, .026, blur.y) * step(x, 1.83) + line(z - 10.0, .022, blur.y) * step(x, 1.32)
        + line(x - 1.32, .022, blur.x) * step(8.8, z) * step(z, 11.2);
    c = mix(c, mix(soil, vec3(.92), clamp(paint, 0.0, 1.0) * .9), pitch);
#endif
    vec2 q = vec2(dot(vec3(p, 1), uGroundShadowAcross), dot(vec3(p, 1), uGroundShadowUp));
    float sun = lie.r;
    if (max(abs(q.x), abs(q.y)) < .5) sun *= 1.0 - dot(texture(uGroundShadow, q + .5), uLevelShares);
    pixel = finish(c * (uLevelLight * sun + uSkyColour) * (.72 + .28 * lie.b), distance(place, uEye));
}
