namespace Game;

/// <summary>The strip between the rope and the first row: what the boards stand on, a path with a green carpet, and all that is put down there.</summary>
public static class YardBuilder
{
    private const int Pieces = 192;

    // Metres from the middle.
    private const float PathFrom = 73.1f;
    private const float PathTo = Lot.Front - .05f;

    private static readonly Vector3 steel = new(.62f, .64f, .67f), slot = new(.07f, .08f, .09f), carpet = new(.15f, .27f, .16f), worn = new(.22f, .33f, .14f);

    /// <param name="sun">Towards the sun; null at night, when each mast takes the shadows of the others away.</param>
    public static MeshBuilder Build(StadiumPlan plan, Func<Vector3, float> sunlight, Vector3? sun)
    {
        var mesh = new MeshBuilder { Sunlight = sunlight };
        for (var piece = 0; piece < Pieces; piece++)
        {
            var (from, to) = (piece * MathF.Tau / Pieces, (piece + 1) * MathF.Tau / Pieces);
            // The carpet was laid in strips, and along them the grass is trodden down.
            mesh.Colour = carpet * (.86f + .20f * Noise.Random(piece, 0, 140));
            Ring(PathFrom, .05f, PathTo, .05f, Vector3.UnitY);
            mesh.Colour = Vector3.Lerp(worn, carpet, .5f * Noise.Random(piece / 3, 1, 140));
            Ring(PathFrom - .5f - .4f * Noise.Random(piece, 2, 140), .04f, PathFrom, .05f, Vector3.UnitY);

            void Ring(float near, float low, float far, float high, Vector3 facing) => mesh.Quad(
                Boundary.At(from, near, low), Boundary.At(to, near, low), Boundary.At(to, far, high), Boundary.At(from, far, high), facing);
        }
        AddBoards(mesh);
        YardThings.Add(mesh, sun is not null);
        foreach (var (foot, number) in Enumerable.Range(0, plan.Stands.Length)
            .Where(stand => plan.Stands[stand].Shape.IsBank).SelectMany(stand => new BankBuilder(plan, stand).Parasols()))
        {
            YardThings.Parasol(mesh, foot, number, sun is not null);
        }
        var people = Ringside.People(plan, sunlight);
        foreach (var photographer in people.Where(static each => each.Place.Y == Ringside.Step))
        {
            YardThings.Perch(mesh, photographer.Place);
        }
        if (sun is { } towards)
        {
            foreach (var (foot, half, high) in YardThings.Feet.Concat(people.Select(static pair => (pair.Place with { Y = 0 }, .22f, 1.7f))))
            {
                AddShadow(mesh, foot, half, high, towards);
            }
        }
        return mesh;
    }

    /// <summary>On the path, which takes none from the lawn.</summary>
    private static void AddShadow(MeshBuilder mesh, Vector3 foot, float half, float high, Vector3 sun)
    {
        var way = new Vector3(-sun.X, 0, -sun.Z) / sun.Y * high;
        var aside = Vector3.Normalize(new Vector3(way.Z, 0, -way.X)) * half;
        foot += Vector3.Normalize(way) * -half * .5f;
        // The shadow ends where the path does.
        var room = (PathTo - .2f - new Vector2(foot.X, foot.Z).Length()) / MathF.Max(.01f, Vector3.Dot(way, Vector3.Normalize(foot)));
        way *= room > 0 ? MathF.Min(1, room) : 1;
        mesh.Colour = carpet * .52f;
        var up = new Vector3(0, .075f, 0);
        mesh.Quad(foot - aside + up, foot + aside + up, foot + aside * .8f + way + up, foot - aside * .8f + way + up, Vector3.UnitY);
    }

    /// <summary>What throws a shadow on the lawn.</summary>
    public static MeshBuilder Casting()
    {
        var mesh = new MeshBuilder();
        AddBoards(mesh);
        YardThings.Add(mesh, isDay: true);
        return mesh;
    }

    /// <summary>The boards hang between a rail and a cap of steel, a hand's breadth above the ground.</summary>
    private static void AddBoards(MeshBuilder mesh)
    {
        const float top = Boundary.Height;
        for (var piece = 0; piece < Boundary.Halves; piece++)
        {
            var (from, to) = (piece * MathF.Tau / Boundary.Halves, (piece + 1) * MathF.Tau / Boundary.Halves);
            var inwards = -Boundary.At((from + to) / 2, 1, 0);
            mesh.Colour = slot;
            Sheet(Boundary.Boards + .05f, 0, Boundary.Boards + .05f, Boundary.Foot, inwards);
            mesh.Colour = steel * .62f;
            Sheet(Boundary.Boards - .015f, Boundary.Foot - .035f, Boundary.Boards - .015f, Boundary.Foot + .02f, inwards);
            mesh.Colour = steel;
            Sheet(Boundary.Boards + .08f, top - .02f, Boundary.Boards + .08f, top + .035f, inwards);
            Sheet(Boundary.Boards + .08f, top + .035f, Boundary.Boards + .30f, top + .035f, Vector3.UnitY);
            mesh.Colour = steel * .45f;
            Sheet(Boundary.Boards + .30f, 0, Boundary.Boards + .30f, top + .035f, -inwards);

            void Sheet(float near, float low, float far, float high, Vector3 facing) => mesh.Quad(
                Boundary.At(from, near, low), Boundary.At(to, near, low), Boundary.At(to, far, high), Boundary.At(from, far, high), facing);
        }
    }
}
