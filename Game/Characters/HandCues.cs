namespace Game;

/// <summary>
/// Does with somebody's hands what the marks of his clip call for, to those whom he is with. Marks of other names are none
/// of its business.
/// </summary>
public sealed class HandCues(Motion motion) : Component
{
    /// <summary>Which grip a mark begins, and with whom of his company.</summary>
    private static readonly Dictionary<string, (Grip Grip, int With)> grips = new()
    {
        ["Handshake"] = (Grip.Shake, 0),
        ["BatsmanVictory2"] = (Grip.Shake, 0),
        ["Fistbump"] = (Grip.Fists, 0),
        ["StartRight1"] = (Grip.HighFive, 0),
        ["StartRight"] = (Grip.HighFive, 1),
    };

    /// <summary>With this he claps the nearest of his company on the shoulder.</summary>
    private const string Claps = "ClapsHim";

    /// <summary>With this all of them do it.</summary>
    private const string Huddle = "PerformHuddle";

    /// <summary>Two take each other in their arms.</summary>
    private const string Hug = "Hug";

    private static readonly HashSet<string> ends =
        ["Stop", "StopHandshake", "StopLeft", "StopRight", "StopBoth", "StopLeftWK", "StopRightWK", "StopBothWK"];

    private IReadOnlyList<Motion> company = [];

    /// <summary>From now on their hands may find each other.</summary>
    public static void Join(IReadOnlyList<Motion> people)
    {
        foreach (var one in people)
        {
            var cues = one.Owner.Get<HandCues>() ?? one.Owner.Add(new HandCues(one));
            cues.company = [.. people.Where(other => other != one)];
        }
    }

    protected override void Ready() => motion.Reached += Obey;

    private void Obey(string mark)
    {
        if (grips.TryGetValue(mark, out var grip) && grip.With < company.Count)
        {
            Handshake.Begin(motion, company[grip.With], grip.Grip);
        }
        else if (mark == Hug && company is [var mate])
        {
            Embrace.BeginHug(motion, mate, isCut: false);
        }
        else if (mark == Huddle)
        {
            Embrace.BeginRing([motion, .. company]);
        }
        else if (mark == Claps)
        {
            Embrace.Begin([motion], company);
            Embrace.BeginAmong(company[0], [motion, .. company.Skip(1)]);
        }
        else if (ends.Contains(mark))
        {
            Handshake.End(motion);
            Embrace.End(motion);
        }
    }
}
