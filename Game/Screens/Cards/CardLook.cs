namespace Game;

/// <summary>The look of the cards that introduce a batsman and see him off.</summary>
internal static class CardLook
{
    private const float Rim = 1.5f;

    /// <summary>How high the room is that parts have within a card's rim.</summary>
    public const float Room = 109;

    /// <summary>A low card at the foot of the picture.</summary>
    public static Plate Card(float width, params ReadOnlySpan<Widget> parts) =>
        new Plate(Skin.Glass with { Top = Tone.Slate8, Bottom = Tone.Ink }, (28, Rim), new Row(24, parts)).Size(width, Room + 2 * Rim).At(.5f, 1, 0, -44);

    public static Column Figure(string title, Text value) =>
        new Column(2, value, new Text(title, TextStyle.Label.At(18), Tone.Text2)).Packed(Side.Middle, Side.Middle);
}
