in vec4 colour;
in vec2 skin;
uniform sampler2D uSkin;
uniform int uSoft;
out vec4 pixel;

void main()
{
    vec4 texel = texture(uSkin, skin);
    vec2 away = skin * 2.0 - 1.0;
    float fade = uSoft == 2 ? 1.0 : clamp(1.0 - (uSoft > 0 ? dot(away, away) : away.x * away.x), 0.0, 1.0);
    if (uSoft == 1) fade *= fade;
    pixel = texel * colour * fade;
}
