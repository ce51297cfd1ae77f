namespace Engine;

/// <summary>Takes bodies to the card that somebody will soon wear: a side that walks out halts the picture if all of it comes at once.</summary>
/// <param name="bodies">The bodies that are made already.</param>
public sealed class BodiesToCome(Func<IEnumerable<FigureModel>> bodies) : Visual
{
    internal override bool Prepare(Painter painter) => false;

    internal override void Draw(Painter painter) { }

    internal override void Bring(Painter painter)
    {
        foreach (var body in painter.Room > 0 ? bodies() : [])
        {
            body.Bring(painter);
        }
    }
}
