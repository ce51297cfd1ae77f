namespace Game;

/// <summary>
/// A word about the ball on a plate over the lawn, in the corner above the score strip: first on the stroke, then on what
/// it brought. It goes when it has been read.
/// </summary>
public sealed class StrokeWord : Widget
{
    private const float Stays = 2, Fades = .3f;

    /// <summary>Seconds in which two words are read: what the ball brought waits so long.</summary>
    private const float Least = .8f;

    private readonly Text word = new("", TextStyle.Heading.At(32));
    private readonly Plate plate;
    private float since;

    public StrokeWord()
    {
        plate = Marks.Note(word);
        Fill(plate.At(0, 1, 40, -136));
    }

    /// <param name="verdict">Empty before there is anything to tell.</param>
    /// <param name="runs">What the ball brought, once that is certain.</param>
    public void Tell(string verdict, string runs)
    {
        var isRead = word.Value != verdict || verdict.Length == 0 || Clock.Now > since + Least;
        var value = runs.Length > 0 && isRead ? runs : verdict;
        if (value != word.Value)
        {
            (word.Value, word.Colour, since) = (value, value == runs ? Tone.Optic : Tone.Text, Clock.Now);
        }
        plate.On = value.Length > 0;
        plate.Alpha = Math.Clamp((since + Stays - Clock.Now) / Fades, 0, 1);
    }
}
