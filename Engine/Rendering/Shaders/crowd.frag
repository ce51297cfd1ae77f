in vec2 skin;
in vec3 first;
in vec3 second;
in vec3 flesh;
in vec3 hair;
in float sun;
in float far;
in float height;
uniform sampler2D uSkin;
uniform vec3 uLevelLight;
out vec4 pixel;

void main()
{
    vec4 part = texture(uSkin, skin);
    if (part.a < .45) discard;
    vec3 share = part.rgb / part.a;
    // What is neither clothes nor skin is hair.
    vec3 c = first * share.r + flesh * share.g + second * share.b + hair * max(0.0, 1.0 - share.r - share.g - share.b);
    float open = .35 + .65 * smoothstep(.0, .75, height);
    pixel = finish(c * (uLevelLight * .73 * sun + uSkyColour * .8) * open, far);
}
