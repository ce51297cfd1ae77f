namespace Game;

/// <summary>Builds the land round a ground: what rises over the stands and shows in the gaps between them.</summary>
public sealed class Surroundings(Country country)
{
    private const float Inner = 76;
    private const float Outer = 620;

    private readonly MeshBuilder mesh = new();
    private int draws;

    /// <summary>Land, hills and trees.</summary>
    public MeshBuilder Land()
    {
        var (grass, far) = country switch
        {
            Country.Harbour => (new Vector3(.52f, .55f, .50f), new Vector3(.16f, .42f, .52f)),
            Country.Works => (new Vector3(.50f, .48f, .45f), new Vector3(.46f, .47f, .38f)),
            Country.City => (new Vector3(.50f, .50f, .52f), new Vector3(.46f, .47f, .50f)),
            Country.Marsh => (new Vector3(.40f, .47f, .26f), new Vector3(.46f, .50f, .30f)),
            Country.Mountains => (new Vector3(.42f, .50f, .40f), new Vector3(.36f, .46f, .38f)),
            _ => (new Vector3(.38f, .50f, .24f), new Vector3(.40f, .53f, .28f)),
        };
        Ring(Inner, 128, -.08f, -.08f, grass);
        Ring(128, Outer, -.1f, country == Country.Harbour ? -1.5f : -.1f, far);
        switch (country)
        {
            case Country.Downs: Hills(260, 560, 46, new(.44f, .57f, .30f), new(.55f, .64f, .36f)); Trees(170, 150, 300, 5, 9); break;
            case Country.Marsh: Hills(420, 600, 14, new(.42f, .48f, .34f), new(.48f, .54f, .40f)); Trees(130, 125, 260, 7, 12); break;
            case Country.Castle: Hills(300, 580, 40, new(.36f, .46f, .28f), new(.46f, .54f, .36f)); Trees(200, 124, 250, 6, 11); break;
            case Country.Forest: Hills(260, 560, 60, new(.20f, .32f, .20f), new(.24f, .38f, .24f)); Trees(420, 122, 230, 9, 16); break;
            case Country.Mountains: Hills(330, 610, 150, new(.30f, .38f, .40f), new(.95f, .96f, .98f)); Trees(260, 124, 240, 8, 14); break;
            case Country.Harbour: Hills(460, 610, 34, new(.34f, .44f, .42f), new(.42f, .52f, .46f)); break;
            default: Trees(60, 126, 190, 6, 9); break;
        }
        return mesh;
    }

    /// <summary>Houses, towers and works; their texture is one storey with its windows.</summary>
    public MeshBuilder Buildings()
    {
        switch (country)
        {
            case Country.City: Houses(230, 132, 380, 28, 105, [new(.74f, .76f, .82f), new(.60f, .66f, .76f), new(.82f, .77f, .70f), new(.52f, .58f, .70f)]); break;
            case Country.Works: Houses(70, 135, 300, 9, 20, [new(.60f, .36f, .28f), new(.55f, .33f, .27f), new(.58f, .56f, .53f)]); break;
            case Country.Castle: Houses(110, 130, 290, 8, 15, [new(.80f, .74f, .62f), new(.72f, .64f, .54f), new(.86f, .82f, .74f)]); break;
            case Country.Harbour: Houses(80, 132, 210, 8, 16, [new(.93f, .92f, .88f), new(.88f, .80f, .66f), new(.70f, .82f, .86f)], from: 100, to: 260); break;
            case Country.Marsh or Country.Downs: Houses(14, 140, 280, 6, 9, [new(.84f, .80f, .70f), new(.74f, .50f, .40f)]); break;
            default: Houses(24, 135, 240, 8, 13, [new(.82f, .80f, .75f), new(.66f, .60f, .54f)]); break;
        }
        return mesh;
    }

    /// <summary>What a place is known by.</summary>
    public MeshBuilder Landmarks()
    {
        switch (country)
        {
            case Country.Harbour: Cranes(); Boats(); break;
            case Country.Works: Chimneys(); break;
            case Country.Castle: Castle(); break;
            case Country.Marsh: Mills(); break;
            default: Tower(); break;
        }
        return mesh;
    }

    private static Vector3 At(float degrees, float radius, float height)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector3(sin * radius, height, cos * radius);
    }

    private float Draw(float from, float to) => float.Lerp(from, to, Noise.Random(draws++, (int)country, 91));

    private void Ring(float near, float far, float nearHeight, float farHeight, Vector3 colour)
    {
        mesh.Colour = colour;
        for (var degrees = 0; degrees < 360; degrees += 10)
        {
            mesh.Quad(
                At(degrees, near, nearHeight), At(degrees + 10, near, nearHeight), At(degrees + 10, far, farHeight), At(degrees, far, farHeight),
                Vector3.UnitY);
        }
    }

    /// <summary>Ridges one behind the other, lower ones in front.</summary>
    private void Hills(float near, float far, float height, Vector3 foot, Vector3 top)
    {
        const int ridges = 3;
        for (var ridge = 0; ridge < ridges; ridge++)
        {
            var (radius, rise) = (float.Lerp(near, far, ridge / (ridges - 1f)), height * (ridge + 1.4f) / (ridges + .4f));
            for (var degrees = 0; degrees < 360; degrees += 3)
            {
                var (from, to) = (Crest(degrees), Crest(degrees + 3));
                mesh.Colour = Vector3.Lerp(foot, top, Math.Clamp((from + to) / 2 / height * 1.3f - .35f, 0, 1));
                mesh.Quad(At(degrees, radius + 30, from), At(degrees + 3, radius + 30, to), At(degrees + 3, radius + 12, to * .55f), At(degrees, radius + 12, from * .55f), -At(degrees, 1, -.6f));
                mesh.Colour = foot;
                mesh.Quad(At(degrees, radius + 12, from * .55f), At(degrees + 3, radius + 12, to * .55f), At(degrees + 3, radius, -1), At(degrees, radius, -1), -At(degrees, 1, -.6f));
            }

            float Crest(int degrees)
            {
                var noise = Noise.Layers(degrees % 360 / 30f, ridge * 5.3f, 12, 4, 60 + ridge);
                // Folded over, noise makes peaks instead of hills.
                return rise * (country == Country.Mountains ? 1.5f - 5 * MathF.Abs(noise - .5f) : .35f + 1.1f * noise);
            }
        }
    }

    private void Trees(int count, float near, float far, float least, float most)
    {
        for (var tree = 0; tree < count; tree++)
        {
            var foot = At(Draw(0, 360), float.Lerp(near, far, MathF.Pow(Draw(0, 1), 1.7f)), 0);
            var height = Draw(least, most);
            mesh.Colour = new Vector3(.34f, .27f, .20f);
            mesh.Bar(foot, foot + new Vector3(0, height * .4f, 0), .3f, .2f, 4, closed: false);
            if (country == Country.Mountains)
            {
                mesh.Colour = new Vector3(.17f, .30f, .24f) * Draw(.85f, 1.15f);
                mesh.Bar(foot + new Vector3(0, height * .18f, 0), foot + new Vector3(0, height * 1.1f, 0), height * .24f, .05f, 6, closed: false);
                continue;
            }
            for (var crown = 0; crown < 2; crown++)
            {
                mesh.Colour = new Vector3(Draw(.22f, .32f), Draw(.36f, .46f), Draw(.14f, .20f));
                var radius = height * Draw(.26f, .36f);
                mesh.Ball(foot + new Vector3(Draw(-1, 1), height * (.55f + .25f * crown), Draw(-1, 1)), new Vector3(radius, radius * .85f, radius), 7);
            }
        }
    }

    private void Houses(int count, float near, float far, float least, float most, Vector3[] colours, float from = 0, float to = 360)
    {
        const float storey = 3.2f;
        for (var house = 0; house < count; house++)
        {
            var degrees = Draw(from, to);
            var (width, depth, storeys) = (Draw(7, 16), Draw(7, 12), MathF.Max(2, MathF.Round(Draw(least, most) / storey)));
            var middle = At(degrees, Draw(near, far), 0);
            mesh.Colour = colours[house % colours.Length] * Draw(.9f, 1.05f);
            var across = Vector3.Normalize(new Vector3(middle.Z, 0, -middle.X));
            var back = Vector3.Cross(across, Vector3.UnitY);
            ReadOnlySpan<Vector3> corners = [middle - across * width - back * depth, middle + across * width - back * depth, middle + across * width + back * depth, middle - across * width + back * depth];
            var top = new Vector3(0, storeys * storey, 0);
            for (var side = 0; side < 4; side++)
            {
                var (a, b) = (corners[side], corners[(side + 1) % 4]);
                mesh.Quad(a, b, b + top, a + top, (a + b) / 2 - middle, new Vector4(0, 0, MathF.Round(Vector3.Distance(a, b) / 3.4f), storeys) / FacadePaint.Cells);
            }
            mesh.Colour = storeys > 6 ? mesh.Colour * .8f : new Vector3(.52f, .30f, .24f);
            var ridge = storeys > 6 ? top : top + new Vector3(0, depth * .55f, 0);
            var blind = new Vector4(.01f, .01f, .02f, .02f);
            mesh.Quad(corners[0] + top, corners[1] + top, middle + across * width + ridge, middle - across * width + ridge, Vector3.UnitY, blind);
            mesh.Quad(corners[3] + top, corners[2] + top, middle + across * width + ridge, middle - across * width + ridge, Vector3.UnitY, blind);
        }
    }

    private void Cranes()
    {
        foreach (var degrees in new[] { 8f, 24f, 352f })
        {
            mesh.Colour = new Vector3(.86f, .36f, .24f);
            var foot = At(degrees, 190, 0);
            var arm = At(degrees + 90, 1, 0);
            foreach (var leg in new[] { -4f, 4 })
            {
                mesh.Bar(foot + arm * leg, foot + arm * leg * .6f + new Vector3(0, 46, 0), .7f, sides: 4);
            }
            mesh.Bar(foot + arm * -14 + new Vector3(0, 46, 0), foot + arm * 38 + new Vector3(0, 49, 0), .8f, sides: 4);
            mesh.Bar(foot + new Vector3(0, 60, 0), foot + arm * 34 + new Vector3(0, 49, 0), .2f, sides: 4);
            mesh.Bar(foot + new Vector3(0, 46, 0), foot + new Vector3(0, 60, 0), .5f, sides: 4);
        }
    }

    private void Boats()
    {
        for (var boat = 0; boat < 26; boat++)
        {
            var foot = At(Draw(-70, 80), Draw(140, 260), 0);
            var (along, height) = (At(Draw(0, 360), 4, 0), Draw(11, 18));
            mesh.Colour = new Vector3(.92f, .93f, .94f);
            mesh.Quad(foot - along, foot + along, foot + along + Vector3.UnitY * 1.6f, foot - along + Vector3.UnitY * 1.6f, -foot);
            mesh.Bar(foot, foot + new Vector3(0, height, 0), .12f, .06f, 4);
            mesh.Colour = boat % 3 == 0 ? new Vector3(.86f, .42f, .34f) : new Vector3(.95f, .95f, .93f);
            mesh.Quad(foot + Vector3.UnitY * 2, foot + along * .8f + Vector3.UnitY * 2, foot + Vector3.UnitY * height, foot + Vector3.UnitY * height, -foot);
        }
    }

    private void Chimneys()
    {
        foreach (var (degrees, radius, height) in new[] { (-12f, 170f, 62f), (6f, 205f, 74f), (16f, 180f, 56f), (96f, 160f, 60f), (178f, 190f, 70f), (262f, 165f, 58f) })
        {
            var foot = At(degrees, radius, 0);
            mesh.Colour = new Vector3(.60f, .34f, .26f);
            mesh.Bar(foot, foot + new Vector3(0, height, 0), 3.4f, 2.2f, 10);
            mesh.Colour = new Vector3(.90f, .88f, .84f);
            mesh.Bar(foot + new Vector3(0, height - 6, 0), foot + new Vector3(0, height - 3, 0), 2.55f, 2.45f, 10);
        }
    }

    private void Castle()
    {
        var middle = At(14, 250, 0);
        mesh.Colour = new Vector3(.40f, .50f, .30f);
        mesh.Ball(middle, new Vector3(85, 34, 60), 16);
        mesh.Colour = new Vector3(.74f, .70f, .62f);
        foreach (var (x, z, radius, height) in new[] { (-32f, -8f, 6f, 60f), (34f, -6f, 6f, 58f), (-4f, 4f, 9f, 76f), (14f, 16f, 5f, 66f), (-20f, 20f, 5f, 64f) })
        {
            var foot = middle + new Vector3(x, 20, z);
            mesh.Bar(foot, foot with { Y = height }, radius, sides: 10);
            for (var tooth = 0; tooth < 5; tooth++)
            {
                var (sin, cos) = MathF.SinCos(tooth * MathF.Tau / 5);
                mesh.Box(foot with { Y = height + 1 } + new Vector3(sin, 0, cos) * radius * .8f, new Vector3(radius * .2f, 1.2f, radius * .2f));
            }
        }
        mesh.Box(middle + new Vector3(0, 38, -7), new Vector3(32, 9, 2));
    }

    private void Mills()
    {
        foreach (var degrees in new[] { -16f, 22f, 110f, 236f })
        {
            var foot = At(degrees, 185, 0);
            var (top, facing) = (foot + new Vector3(0, 24, 0), -At(degrees, 1, 0));
            var across = Vector3.Cross(facing, Vector3.UnitY);
            mesh.Colour = new Vector3(.92f, .89f, .80f);
            mesh.Bar(foot, top, 5, 3.2f, 8);
            mesh.Colour = new Vector3(.30f, .34f, .32f);
            mesh.Ball(top, new Vector3(3.4f, 3, 3.4f), 8);
            for (var sail = 0; sail < 4; sail++)
            {
                var (sin, cos) = MathF.SinCos(sail * MathF.PI / 2 + degrees);
                var (along, aside) = (across * sin + Vector3.UnitY * cos, across * cos - Vector3.UnitY * sin);
                var hub = top + facing * 4;
                mesh.Quad(hub + along * 2, hub + along * 15, hub + along * 15 + aside * 2.6f, hub + along * 2 + aside * 2.6f, facing);
            }
        }
    }

    /// <summary>A church or a lookout over the trees.</summary>
    private void Tower()
    {
        var foot = At(-20, 200, 0);
        mesh.Colour = new Vector3(.78f, .74f, .66f);
        mesh.Box(foot + new Vector3(0, 19, 0), new Vector3(4, 19, 4));
        mesh.Colour = new Vector3(.34f, .38f, .42f);
        mesh.Bar(foot + new Vector3(0, 38, 0), foot + new Vector3(0, 58, 0), 5.4f, .1f, 4);
    }
}
