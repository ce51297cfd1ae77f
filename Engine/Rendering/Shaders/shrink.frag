// Makes one pixel of a picture that was drawn twice as large: of its own four and a little of those round them, while the ring
// beyond is taken away, which keeps it crisp.
uniform sampler2D uPicture;
out vec4 pixel;

void main()
{
    const float shares[6] = float[6](-.03125, .109375, .421875, .421875, .109375, -.03125);
    ivec2 first = ivec2(gl_FragCoord.xy) * 2 - 2, last = textureSize(uPicture, 0) - 1;
    vec4 sum = vec4(0);
    float least = 1.0;
    for (int y = 0; y < 6; y++)
    {
        for (int x = 0; x < 6; x++)
        {
            vec4 texel = texelFetch(uPicture, clamp(first + ivec2(x, y), ivec2(0), last), 0);
            sum += texel * (shares[x] * shares[y]);
            least = min(least, texel.a);
        }
    }
    // What keeps its colour in a picture of warmth is marked by a number of its own.
    pixel = vec4(sum.rgb, least < .6 ? least : sum.a);
}
