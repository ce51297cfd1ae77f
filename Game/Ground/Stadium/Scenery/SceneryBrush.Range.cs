namespace Game;

/// <summary>Mountains as they would be seen: a land of ridges and valleys, looked over from its middle.</summary>
internal sealed partial class SceneryBrush
{
    // Kilometres.
    private const float FirstRock = 4.6f;
    private const float LastRock = 13;

    /// <summary>How often a look across them is measured.</summary>
    private const int Looks = 420;

    /// <param name="foot">The row of the horizon.</param>
    /// <param name="scale">Rows for each rise of one in one.</param>
    public void Range(float foot, float scale)
    {
        Parallel.For(0, width, x =>
        {
            var (sin, cos) = MathF.SinCos((x + .5f) / width * MathF.Tau);
            var (ahead, left) = (new Vector2(sin, cos), new Vector2(-cos, sin));
            var (top, before, last) = (foot, 0f, Vector3.Zero);
            for (var look = 0; look < Looks; look++)
            {
                var far = FirstRock * MathF.Pow(LastRock / FirstRock, look / (float)Looks);
                var step = far * MathF.Log(LastRock / FirstRock) / Looks;
                var place = ahead * far;
                var high = HeightAt(place);
                var row = foot - high / far * scale;
                if (row < top)
                {
                    const float beside = .02f;
                    var rise = (high - before) / step;
                    var normal = Vector3.Normalize(new((HeightAt(place + left * beside) - high) / -beside, 1, look == 0 ? 0 : rise));
                    var colour = RockAt(place, high, normal, far);
                    last = last == default ? colour : last;
                    for (var y = (int)MathF.Max(0, row); y < top && y < height; y++)
                    {
                        var cover = Math.Clamp(y + 1 - row, 0, 1);
                        var shade = Vector3.Lerp(colour, last, Math.Clamp((y - row) / (top - row), 0, 1));
                        var texel = texels.AsSpan((y * width + x) * 4, 4);
                        for (var part = 0; part < 3; part++)
                        {
                            texel[part] = Math.Max(texel[part], (byte)(255 * cover * Math.Clamp(shade[part], 0, 1)));
                        }
                        texel[3] = Math.Max(texel[3], (byte)(255 * cover));
                    }
                    (top, last) = (row, colour);
                }
                before = high;
            }
        });
    }

    /// <summary>Lit from the left and from behind whoever looks; snow lies where it is not too steep.</summary>
    private Vector3 RockAt(Vector2 place, float high, Vector3 normal, float far)
    {
        var light = Math.Clamp(Vector3.Dot(normal, Vector3.Normalize(new(.86f, .42f, .22f))), 0, 1);
        var grain = Noise.Layers(place.X * 16 + 512, place.Y * 16 + 512, 8192, 3, seed + 31);
        var snow =
            Math.Clamp((normal.Y - .52f + (high - 1.2f) * .22f + (grain - .5f) * .75f) * 6, 0, 1) * Math.Clamp((high - .55f + (grain - .5f) * .5f) * 4, 0, 1);
        var rock = Vector3.Lerp(new(.25f, .30f, .25f), new(.44f, .43f, .45f), Math.Clamp((high - .35f) * 3, 0, 1)) * (.72f + .5f * grain);
        var colour = Vector3.Lerp(rock * (.40f + .95f * light), Vector3.Lerp(new(.36f, .47f, .66f), new(.98f, .97f, .94f), MathF.Min(1, light * 1.15f)), snow);
        return Vector3.Lerp(Lit(colour), Haze, .10f + .30f * (far - FirstRock) / (LastRock - FirstRock));
    }

    /// <summary>In kilometres: sharp ridges on which smaller ones stand, the more the higher they are.</summary>
    private float HeightAt(Vector2 place)
    {
        var far = place.Length();
        var (sum, weight, share) = (0f, 1f, 1f);
        for (var layer = 0; layer < 9; layer++)
        {
            var finer = .21f * (1 << layer);
            // Turned each time, or rows of the noise would show.
            place = new Vector2(place.X * .8f - place.Y * .6f, place.X * .6f + place.Y * .8f);
            var ridge = 1 - MathF.Abs(Noise.At(place.X * finer + 512, place.Y * finer + 512, 1 << 15, seed + 40 + layer) * 2 - 1);
            ridge *= MathF.Sqrt(ridge);
            sum += ridge * weight * share;
            share = Math.Clamp(ridge * 1.6f, 0, 1);
            weight *= .48f;
        }
        return 2.35f * MathF.Pow(sum / 1.5f, 1.1f) * Math.Clamp((far - FirstRock) / 3.6f, 0, 1) * Math.Clamp((LastRock - far) / 2, .2f, 1);
    }
}
