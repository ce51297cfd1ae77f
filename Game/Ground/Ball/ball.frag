// A ball that is round at any size: it covers each pixel only as far as it reaches into it.
in vec3 place;
in vec3 normal;
in vec4 colour;
uniform mat4 uPlacing;
uniform vec4 uTint;     // the last number is light of its own
uniform vec4 uSize;     // its radius, and how far out the leather goes: beyond lies a dark rim
out vec4 pixel;

void main()
{
    vec3 middle = uPlacing[3].xyz;
    float away = length(cross(place - middle, normalize(middle - uEye))) / (uSize.x * length(uPlacing[0].xyz));
    float texel = length(vec2(dFdx(away), dFdy(away)));
    vec3 c = colour.rgb * uTint.rgb;
    vec4 leather = finish(c * uTint.a + lit(c, normalize(normal), 1.0, 1.0), distance(place, uEye));
    vec3 seen = mix(leather.rgb, vec3(.01, .02, .03), clamp((away - uSize.y) / texel + .5, 0.0, 1.0) * step(uSize.y, .999));
    pixel = vec4(seen, 1) * clamp((1.0 - away) / texel, 0.0, 1.0);
}
