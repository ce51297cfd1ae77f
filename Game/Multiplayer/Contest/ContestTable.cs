/*
 * Keeps one ContestRow for each member, found by his server ID, so that a row can glide when its
 * place changes. Show drops the rows of those who are gone, then makes or updates the others. The
 * place is the index in the given list, not the Rank, so the list must come sorted. Say passes a
 * reaction on to the member's row and ignores an unknown ID.
 */
namespace Game;

/// <summary>How the members stand, the best above.</summary>
public sealed class ContestTable : Widget
{
    private const float Wide = 276, High = 40, Gap = 5, SecondsToGlide = 1;

    private readonly Dictionary<string, ContestRow> rows = [];
    private readonly Layers lines = new Layers().Size(Wide);

    public ContestTable() => Fill(new Plate(Skin.Card with { Top = Tone.Slate8.Fade(.86f), Bottom = Tone.Ink.Fade(.9f) }, 12, lines));

    /// <summary>Whoever has a new place glides there.</summary>
    public void Show(IReadOnlyList<MultiplayerScore> scores)
    {
        // The gone are collected into an array first, because the loop removes entries from the
        // dictionary they are found in.
        foreach (var gone in rows.Keys.Except(scores.Select(static score => score.playerIdwithCountryCode)).ToArray())
        {
            rows[gone].Remove();
            rows.Remove(gone);
        }
        for (var place = 0; place < scores.Count; place++)
        {
            var row = RowOf(scores[place], place);
            row.Show(scores[place]);
            // A glide still under way is dropped, so the row sets off for its new place from where
            // it is.
            row.StopTweens();
            row.MoveTo(PlaceOf(place), SecondsToGlide, local: true).Ease(Ease.InOutCubic);
            if (scores[place].IsMe)
            {
                // The player's own row passes in front of the others.
                row.PutUnder(lines, stay: false);
            }
        }
        // There is one gap fewer than rows: five take 5 * 45 - 5 = 220.
        lines.Height = scores.Count * (High + Gap) - Gap;
    }

    /// <summary>A member makes a face.</summary>
    public void Say(string member, Reaction reaction, float seconds) => rows.GetValueOrDefault(member)?.Say(reaction, seconds);

    /// <summary>
    /// Places count downwards from 0 in steps of 45, so place 2 lies at -90.
    /// </summary>
    private static Vector3 PlaceOf(int place) => new(0, -place * (High + Gap), 0);

    private ContestRow RowOf(MultiplayerScore score, int place)
    {
        if (!rows.TryGetValue(score.playerIdwithCountryCode, out var row))
        {
            row = new ContestRow().Size(Wide, High).At(0, 0);
            // A new row starts at its own place and does not glide in from the top.
            row.LocalPosition = PlaceOf(place);
            row.PutUnder(lines, stay: false);
            rows.Add(score.playerIdwithCountryCode, row);
        }
        return row;
    }
}
