in vec2 skin;
in vec3 first;
in vec3 second;
in vec3 flesh;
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
    // What is neither clothes nor skin is hair and shade.
    vec3 c = (first * part.r + flesh * part.g + second * part.b) / part.a;
    c += vec3(.012, .010, .009);
    float open = .35 + .65 * smoothstep(.0, .75, height);
    pixel = finish(c * (uLevelLight * .73 * sun + uSkyColour * .8) * open, far);
}
