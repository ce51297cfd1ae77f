in vec4 colour;
in vec2 skin;
uniform sampler2D uSkin;
uniform int uSoft;
out vec4 pixel;

void main()
{
    vec4 texel = texture(uSkin, skin);
    vec2 away = skin * 2.0 - 1.0;
    float fade = clamp(1.0 - (uSoft > 0 ? dot(away, away) : away.x * away.x), 0.0, 1.0);
    if (uSoft > 0) fade *= fade;
    pixel = texel * colour * fade;
}
