/*
 * Shows one member in the ContestTable, which keeps the row for as long as he is in the standings
 * and calls Show again with each new score. Say puts his reaction beside the row for some seconds,
 * apart from the score.
 */
namespace Game;

/// <summary>One member's line: place, name, wickets and runs, and what his last ball has brought.</summary>
public sealed class ContestRow : Widget
{
    private const float Face = 38;

    private readonly Text rank = new("", TextStyle.Number.At(24)), name = new("", TextStyle.Name),
        runs = new("", TextStyle.Number.At(24), align: Side.End), last = new("", TextStyle.Label, align: Side.End);
    private readonly Plate plate;
    private readonly Layers face = new Layers() { On = false }.Size(Face, Face);

    public ContestRow() =>
        Fill(plate = new Plate(Skin.Row, (12, 0), new Row(12, rank.Size(width: 16), name.Grow(), runs, last.Size(width: 28))), face.At(1, .5f, Face + 20));

    public void Show(MultiplayerScore score)
    {
        (rank.Value, name.Value, runs.Value) = (PlainNumber.Write(score.Rank), score.Username, $"{score.Wickets}/{score.Score}");
        // A ball without runs reads "0", a four "+4".
        last.Value = score.LastBallScore == 0 ? "0" : $"+{score.LastBallScore}";
        // Skin and colours are set anew for both cases, so nothing remains from an earlier call.
        plate.Skin = score.IsMe ? new Skin(Tone.Optic, Tone.Optic.Dark(.08f), 5) : Skin.Row;
        (name.Colour, runs.Colour) = score.IsMe ? (Tone.OnOptic, Tone.OnOptic) : (Tone.Text, Tone.Text);
        (rank.Colour, last.Colour) = score.IsMe ? (Tone.OnOptic, Tone.OnOptic) : (Tone.Text2, Tone.Text3);
    }

    /// <summary>Beside the line, for a moment. His next one takes its place.</summary>
    public void Say(Reaction reaction, float seconds)
    {
        // Otherwise the countdown of an earlier reaction could switch the new one off too soon.
        face.StopTweens();
        face.Fill(reaction.Draw(Face, isSaid: true));
        face.On = true;
        // The value runs from seconds down to 0 in just that time, and the face goes off when it
        // arrives there.
        face.Vary(seconds, 0, seconds, left => face.On = left > 0).RealTime();
    }
}
