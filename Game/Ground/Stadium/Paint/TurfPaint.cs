namespace Game;

/// <summary>Paints how the grass is mown and what the pitch is like.</summary>
public static class TurfPaint
{
    private const int PitchWidth = 512;
    private const int PitchLength = 3072;

    /// <summary>A single texel: how strongly the grass is mown along the pitch (red) and across it (green).</summary>
    public static Texture Mow(string pattern) =>
        new(1, 1, pattern == "Checked" ? [190, 150, 0, 255] : new byte[] { 255, 0, 0, 255 });

    /// <summary>The bare strip between the wickets, 3.2 m wide and 24 m long.</summary>
    public static Texture Roll(string condition) => new(PitchWidth, PitchLength, () => PaintPitch(condition switch
    {
        "Dusty" => new PitchLook(new(.66f, .52f, .36f), new(.77f, .65f, .47f), Grass: .04f, Cracks: .60f, Wear: 1),
        "Dead" => new PitchLook(new(.62f, .54f, .39f), new(.75f, .67f, .50f), Grass: .12f, Cracks: .20f, Wear: .7f),
        _ => new PitchLook(new(.55f, .50f, .34f), new(.685f, .625f, .445f), Grass: .30f, Cracks: .30f, Wear: .85f),
    }));

    /// <summary>
    /// For the whole ground: sunlight, dry spots, shade along the boards, and wide patches of richer grass but for the middle,
    /// which has its own.
    /// </summary>
    /// <param name="reach">Metres from the middle to the edge.</param>
    /// <param name="shade">255 where something built keeps the sun away.</param>
    public static byte[] Lie(int size, float reach, byte[] shade)
    {
        const float lost = .70f; // of the sun, in the shade
        var texels = new byte[size * size * 4];
        Parallel.For(0, size, y =>
        {
            for (var x = 0; x < size; x++)
            {
                var (east, north) = (((x + .5f) / size * 2 - 1) * reach, ((y + .5f) / size * 2 - 1) * reach);
                var texel = texels.AsSpan((y * size + x) * 4, 4);
                texel[0] = (byte)(255 - lost * shade[y * size + x]);
                var far = MathF.Sqrt(east * east + north * north);
                // Here and there the lawn has dried out in spots, or a diving fielder has scuffed it.
                var dry =
                    Noise.Layers(east * .16f + 64, north * .16f + 64, 1024, 2, 13) * .55f + Noise.Layers(east * 1.7f + 256, north * 1.7f + 256, 1024, 2, 14);
                texel[1] = (byte)(255 * Math.Clamp((dry - .90f) * 2.2f, 0, 1) * Math.Clamp((far - 30) / 12, 0, 1));
                texel[2] = (byte)(255 * Math.Clamp((Boundary.Boards + .6f - far) / 3, .25f, 1));
                texel[3] =
                    (byte)(255
                        * Math.Clamp(
                            (Noise.Layers(east * .055f + 64, north * .055f + 64, 1024, 5, 11) * 1.7f
                                + Noise.Layers(east * 1.3f + 256, north * 1.3f + 256, 1024, 2, 12) * .6f
                                - 1.15f) * Math.Clamp((far - 39.5f) / 9, 0, 1) + .5f, 0, 1));
            }
        });
        return texels;
    }

    private static byte[] PaintPitch(PitchLook look)
    {
        var texels = new byte[PitchWidth * PitchLength * 4];
        Parallel.For(0, PitchLength, y =>
        {
            for (var x = 0; x < PitchWidth; x++)
            {
                var colour = look.At(((x + .5f) / PitchWidth - .5f) * 3.2f, ((y + .5f) / PitchLength - .5f) * 24) * 255;
                var texel = texels.AsSpan((y * PitchWidth + x) * 4, 4);
                (texel[0], texel[1], texel[2], texel[3]) = ((byte)colour.X, (byte)colour.Y, (byte)colour.Z, 255);
            }
        });
        return texels;
    }

    private readonly record struct PitchLook(Vector3 Dark, Vector3 Light, float Grass, float Cracks, float Wear)
    {
        private static readonly Vector3 blades = new(.36f, .50f, .17f);
        private static readonly Vector3 dust = new(.73f, .62f, .45f);
        private static readonly Vector3 depth = new(.27f, .22f, .165f);

        /// <summary>Where boots have landed at either end: the middle of each mark, and its strength.</summary>
        private static readonly Vector3[] marks = [.. Enumerable.Range(0, 46).Select(static mark =>
        {
            // Bowlers land beside the stumps and run off the pitch; batsmen scrape their guard at the crease.
            var isBowlers = mark < 30;
            var (x, z) = (Noise.Random(mark, 1, 51), Noise.Random(mark, 2, 51));
            var side = mark % 2 == 0 ? -1 : 1;
            return new Vector3(isBowlers ? side * (.35f + .65f * x * (.4f + .6f * z)) : (x - .5f) * .7f,
                isBowlers ? 9.3f - 2.9f * z : 8.95f - .5f * z, .35f + .65f * Noise.Random(mark, 3, 51));
        })];

        /// <summary>Where balls have pitched at either end, a little short of the batsman, and how well each mark still shows.</summary>
        private static readonly Vector3[] bounces = [.. Enumerable.Range(0, 44).Select(static ball =>
            new Vector3((Noise.Random(ball, 1, 61) - .5f) * 1.1f, 3.2f + 4.4f * Noise.Random(ball, 2, 61), .2f + .6f * Noise.Random(ball, 3, 61))
                * new Vector3(1, ball % 2 == 0 ? 1 : -1, 1))];

        public Vector3 At(float x, float z)
        {
            // The roller goes up and down, so everything is drawn out along the pitch.
            var soil = Noise.Layers(x * 1.6f, z * .35f, 64, 5, 3);
            var colour = Vector3.Lerp(Dark, Light, Math.Clamp(soil * 2.4f - .75f, 0, 1));
            colour = Vector3.Lerp(colour, blades, Grass * Math.Clamp(Noise.Layers(x * 7, z * 3, 256, 5, 17) * 1.7f - .35f, 0, 1));

            // The roller's drum and the mower leave fine lines, and live grass is left in streaks, most of it towards the sides.
            colour *= .91f + .18f * Noise.Layers(x * 9 + 64, z * .12f + 64, 256, 3, 18);
            colour =
                Vector3.Lerp(colour, blades, Grass * .55f * Math.Clamp(Noise.Layers(x * 4 + 64, z * .3f + 64, 256, 4, 19) * 4 - 2.55f + .4f * x * x, 0, 1));

            var end = (MathF.Abs(z) - 7.6f) / 1.7f;
            var trodden =
                MathF.Exp(-end * end - x * x / .5f) + .8f * MathF.Exp(-MathF.Pow((MathF.Abs(z) - 5) / 1.6f, 2) - MathF.Pow((MathF.Abs(x) - .45f) / .3f, 2));
            colour = Vector3.Lerp(colour, dust, Math.Clamp(trodden * Wear * (.3f + .7f * Noise.Layers(x * 3, z * 3, 128, 3, 41)), 0, 1));

            // Dry stalks and crumbs lie on it, pressed flat.
            var crumbs = Noise.At(x * 58 + 512, z * 22 + 512, 4096, 75) + Noise.At(x * 30 + 512, z * 30 + 512, 4096, 76);
            colour *= .90f + .10f * crumbs;

            // Spikes break the crust where bowlers land and follow through, and round the batsman's feet: damp earth shows between pale crumbs.
            var rough =
                Patch(MathF.Abs(x) - .62f, .30f, 9.1f, .95f)
                    + .62f * Patch(MathF.Abs(x) - .55f - .14f * (8 - MathF.Abs(z)), .26f, 6.6f, 1.5f) + .9f * Patch(x, .34f, 8.8f, .55f);
            var clods = Noise.Layers(x * 13 + 64, z * 4.5f + 64, 512, 3, 53);
            colour *= Vector3.Lerp(Vector3.One, new(.70f, .64f, .60f), Wear * Math.Clamp(rough * (clods * 3.4f - .85f), -.25f, 1));

            var trod = Trodden(x, MathF.Abs(z));
            colour = Vector3.Lerp(colour, dust * 1.04f, .5f * Wear * Math.Clamp(trod * 3, 0, 1));
            colour = Vector3.Lerp(colour, colour * new Vector3(.44f, .40f, .36f), .36f * Wear * Math.Clamp((trod - .16f + (crumbs - 1) * .75f) * 1.25f, 0, 1));

            foreach (var ball in bounces)
            {
                if (MathF.Abs(z - ball.Y) > .13f)
                {
                    continue;
                }
                var (across, along) = ((x - ball.X) / .045f, (z - ball.Y) / .11f);
                colour = Vector3.Lerp(colour, dust * .86f, ball.Z * Wear * Math.Clamp(1.3f - across * across - along * along, 0, 1));
            }

            // Cracks open in patches, mostly where the ball pitches, and close again along their way.
            var patch = Math.Clamp(Noise.Layers(x * .7f, z * .5f, 64, 3, 71) * 5 - 2.35f + .5f * MathF.Exp(-MathF.Pow((MathF.Abs(z) - 5) / 3, 2)), 0, 1);
            if (patch == 0)
            {
                return colour;
            }
            var (bend, sway) = (Noise.Layers(x * 5 + 64, z * 5 + 64, 512, 3, 73) - .5f, Noise.Layers(x * 5 + 64, z * 5 + 64, 512, 3, 77) - .5f);
            var crack = Noise.Cracks(x * 3.2f + bend * .9f, z * 2.1f + sway * .9f, 72);
            var open = Cracks * patch * Math.Clamp(Noise.Layers(x * 3 + 64, z * 3 + 64, 256, 2, 74) * 5 - 2.1f, 0, 1);
            // A hair-line, and beside it earth that has dried pale.
            colour = Vector3.Lerp(colour, dust * 1.05f, .5f * open * Math.Clamp(1.2f - crack / .16f, 0, 1));
            return Vector3.Lerp(colour, depth, MathF.Min(1, open * 2) * Math.Clamp(1.3f - crack / .028f, 0, 1));

            float Patch(float aside, float wide, float along, float length) =>
                MathF.Exp(-MathF.Pow(aside / wide, 2) - MathF.Pow((MathF.Abs(z) - along) / length, 2));
        }

        /// <summary>How deep boots have gone here: each leaves a dark print with crumbs around it.</summary>
        private static float Trodden(float x, float z)
        {
            var sum = 0f;
            if (z < 6)
            {
                return sum;
            }
            var crumbs = .55f + .9f * Noise.Layers(x * 12, z * 12, 512, 2, 52);
            foreach (var mark in marks)
            {
                if (MathF.Abs(z - mark.Y) > .21f)
                {
                    continue;
                }
                var (across, along) = ((x - mark.X) / .06f, (z - mark.Y) / .13f);
                sum += mark.Z * MathF.Max(0, 1 - (across * across + along * along) / (crumbs * 1.6f));
            }
            return MathF.Min(1, sum);
        }
    }
}
