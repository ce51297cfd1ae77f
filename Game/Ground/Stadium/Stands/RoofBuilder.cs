namespace Game;

/// <summary>Puts a roof of its kind over a stand.</summary>
/// <param name="cover">Takes the metal sheets or the cloth that lie on it, which have a material of their own.</param>
public sealed class RoofBuilder(MeshBuilder mesh, MeshBuilder cover, Lot lot, Roof roof, Vector3 colour)
{
    private const float Thickness = .55f;

    private static readonly Vector3 steel = new(.82f, .83f, .85f), girder = new(.74f, .76f, .80f);
    private static readonly Vector3 glass = new(.42f, .53f, .62f);

    private int bay;

    public void Add(int bays)
    {
        for (bay = 0; bay < bays; bay++)
        {
            var (from, to) = ((bay / (float)bays * 2 - 1) * lot.Half, ((bay + 1) / (float)bays * 2 - 1) * lot.Half);
            switch (roof.Kind)
            {
                case RoofKind.Sails: AddSail(from, to); break;
                case RoofKind.Teeth: AddTooth(from, to); break;
                case RoofKind.Gable: AddGable(from, to, isEnd: bay == 0 || bay == bays - 1); break;
                default: AddPlate(from, to); break;
            }
            AddFrame(from);
        }
        AddFrame(lot.Half);
    }

    private Vector3 Over(float along, float share, float above = 0) => lot.At(
        along, float.Lerp(roof.Depth, roof.BackDepth, share), float.Lerp(roof.Height, roof.BackHeight, share) + above);

    private void AddPlate(float from, float to)
    {
        AddSheets(Over(from, 0), Over(to, 0), Over(to, 1), Over(from, 1), 2);
        mesh.Colour = colour * .8f;
        mesh.Quad(Over(from, 0, -Thickness), Over(to, 0, -Thickness), Over(to, 1, -Thickness), Over(from, 1, -Thickness), -Vector3.UnitY);
        mesh.Colour = steel;
        mesh.Quad(Over(from, 0, -Thickness), Over(to, 0, -Thickness), Over(to, 0, .25f), Over(from, 0, .25f), -lot.Away(from));
    }

    /// <summary>Cloth that hangs from a mast and is tied down at its corners.</summary>
    private void AddSail(float from, float to)
    {
        const int steps = 10;
        const float peak = 5.5f;
        cover.Colour = colour;
        foreach (var isUnderside in new[] { false, true })
        {
            cover.Grid(steps, steps, (along, back) => (Cloth(along, back), default), isUnderside);
        }
        mesh.Colour = steel;
        mesh.Bar(Over((from + to) / 2, .45f, -1), Over((from + to) / 2, .45f, peak + 1.6f), .16f, .08f, 5);

        Vector3 Cloth(int along, int back)
        {
            var (x, y) = (along / (float)steps, back / (float)steps);
            var away = MathF.Sqrt((x - .5f) * (x - .5f) * 4 + (y - .45f) * (y - .45f) * 3);
            // The free edge is cut in an arc between two ties.
            var cut = .22f * (1 - (x * 2 - 1) * (x * 2 - 1)) * MathF.Max(0, 1 - y / .45f);
            return Over(float.Lerp(from, to, x), y + cut, peak * MathF.Exp(-away * 2.6f) - .3f * y);
        }
    }

    /// <summary>A slope that rises along the stand and ends in an upright window, as over a workshop.</summary>
    private void AddTooth(float from, float to)
    {
        var rise = roof.Rise;
        AddSheets(Over(from, 0), Over(to, 0, rise), Over(to, 1, rise), Over(from, 1), 2);
        mesh.Colour = colour;
        mesh.Quad(Over(from, 0), Over(to, 0, rise), Over(to, 1, rise), Over(from, 1), -Vector3.UnitY);
        mesh.Colour = colour * .7f;
        mesh.Quad(Over(from, 0, -Thickness), Over(to, 0, -Thickness), Over(to, 0, rise), Over(from, 0, .1f), -lot.Away(from));
        mesh.Colour = glass;
        var facing = Vector3.Cross(lot.Away(to), Vector3.UnitY);
        mesh.Quad(Over(to, 0), Over(to, 1), Over(to, 1, rise), Over(to, 0, rise), facing);
        mesh.Quad(Over(to, 0), Over(to, 1), Over(to, 1, rise), Over(to, 0, rise), -facing);
    }

    private void AddGable(float from, float to, bool isEnd)
    {
        const float ridge = 4.2f;
        AddSheets(Over(from, 0), Over(to, 0), Over(to, .5f, ridge), Over(from, .5f, ridge), 1);
        AddSheets(Over(from, 1), Over(to, 1), Over(to, .5f, ridge), Over(from, .5f, ridge), 1);
        mesh.Colour = steel;
        mesh.Bar(Over(from, .5f, ridge), Over(to, .5f, ridge), .16f, sides: 6, closed: false);
        mesh.Colour = colour * .75f;
        mesh.Quad(Over(from, 0, -.1f), Over(to, 0, -.1f), Over(to, 1, -.1f), Over(from, 1, -.1f), -Vector3.UnitY);
        mesh.Colour = steel;
        mesh.Quad(Over(from, 0, -.7f), Over(to, 0, -.7f), Over(to, 0, .1f), Over(from, 0, .1f), -lot.Away(from));
        if (isEnd)
        {
            mesh.Colour = colour * .8f;
            foreach (var end in new[] { from, to })
            {
                mesh.Quad(Over(end, 0), Over(end, 1), Over(end, .5f, ridge), Over(end, .5f, ridge), Vector3.Cross(lot.Away(end), Vector3.UnitY));
                mesh.Quad(Over(end, 0), Over(end, 1), Over(end, .5f, ridge), Over(end, .5f, ridge), -Vector3.Cross(lot.Away(end), Vector3.UnitY));
            }
        }
    }

    /// <param name="times">How often their picture repeats up the slope.</param>
    private void AddSheets(Vector3 a, Vector3 b, Vector3 c, Vector3 d, int times)
    {
        cover.Colour = colour;
        // Bays begin at different ribs of the picture.
        var first = bay * 3 % RoofPaint.Sheets / (float)RoofPaint.Sheets;
        // In strips: on a single piece, which is wider at one end, the ribs would bend where its triangles meet.
        const int strips = 4;
        for (var strip = 0; strip < strips; strip++)
        {
            var (from, to) = (strip / (float)strips, (strip + 1f) / strips);
            cover.Quad(Vector3.Lerp(a, b, from), Vector3.Lerp(a, b, to), Vector3.Lerp(d, c, to),
                Vector3.Lerp(d, c, from), Vector3.UnitY, new Vector4(first + from, 0, first + to, times));
        }
    }

    /// <summary>A post behind the last row and the truss that it carries.</summary>
    private void AddFrame(float along)
    {
        mesh.Colour = girder;
        mesh.Bar(Over(along, .97f, -6), Over(along, .97f, 0), .22f, sides: 5, closed: false);
        mesh.Bar(Below(1), Below(0), .16f, .1f, 4, closed: false);
        for (var strut = 0; strut < 4; strut++)
        {
            var (low, high) = ((strut + 1) / 2 / 2f, strut / 2 / 2f + .25f);
            mesh.Bar(Below(low), Over(along, high * .92f + .05f, -.3f), .08f, sides: 3, closed: false);
        }

        Vector3 Below(float share) => Over(along, share * .92f + .05f, -.7f - 1.7f * share);
    }
}
