namespace Game;

/// <summary>The way of a delivery as a tube in the air, which grows behind the ball.</summary>
/// <param name="colour">As a painter would name it.</param>
/// <param name="hasStrip">The turf between the stumps is painted, so that one sees what is in line.</param>
public sealed class BallPath(Vector3 colour, bool hasStrip = false) : Component
{
    // Metres.
    private const float Radius = BallArc.BallRadius * .9f; // a little thinner than the ball, which is seen at its end
    private const float PieceLength = .2f;
    private const float HalfStrip = LbwRule.LegLimit;
    private const float HeightOfStrip = .012f;

    /// <summary>How brightly it shines by itself.</summary>
    private const float Glow = .4f;

    private static readonly Model tube = new(static () =>
    {
        var mesh = new MeshBuilder();
        mesh.Bar(default, new Vector3(0, 0, PieceLength), Radius, sides: 10);
        mesh.Ball(new Vector3(0, 0, PieceLength), new Vector3(Radius), sides: 10);
        return mesh;
    });

    private static readonly Model strip = new(static () =>
    {
        var mesh = new MeshBuilder();
        mesh.Quad(new(-HalfStrip, 0, -10), new(HalfStrip, 0, -10), new(HalfStrip, 0, 10), new(-HalfStrip, 0, 10), Vector3.UnitY);
        return mesh;
    });

    private static readonly Material
        turf = new() { Tint = new(.03f, .10f, .30f) },
        foreseen = new() { Tint = new(.05f, .35f, .95f), Glow = Glow };

    private readonly Material flown = new() { Tint = colour * colour, Glow = Glow };
    private readonly List<SceneObject> pieces = [];
    private int laid;
    private Vector3 end;

    public void Begin(Vector3 place)
    {
        Clear();
        end = place;
        Owner.On = true;
    }

    /// <summary>Leads the tube on to where the ball is now.</summary>
    /// <param name="isForeseen">Something stopped the ball: it would have come here.</param>
    public void LeadTo(Vector3 ball, bool isForeseen = false)
    {
        var way = ball - end;
        if (way.Z <= 0)
        {
            return;
        }
        var step = Vector3.Normalize(way) * PieceLength;
        for (var left = way.Length(); left > PieceLength; left -= PieceLength)
        {
            Lay(laid++, end, ball, isForeseen);
            end += step;
        }
        // The last piece ends at the ball, wherever it begins.
        Lay(laid, ball - step, ball, isForeseen);
    }

    public void Clear()
    {
        pieces.ForEach(static piece => piece.On = false);
        laid = 0;
        Owner.On = false;
    }

    private void Lay(int number, Vector3 from, Vector3 towards, bool isForeseen)
    {
        if (number == pieces.Count)
        {
            pieces.Add(new SceneObject("Piece", Owner));
            pieces[number].Add(new ModelView(tube, flown));
        }
        var piece = pieces[number];
        (piece.Position, piece.On) = (from, true);
        piece.LookAt(towards);
        piece.Get<ModelView>()!.Material = isForeseen ? foreseen : flown;
    }

    protected override void Ready()
    {
        if (!hasStrip)
        {
            return;
        }
        var lane = new SceneObject("Strip", Owner) { Position = new Vector3(0, HeightOfStrip, 0) };
        lane.Add(new ModelView(strip, turf));
    }
}
