namespace Game;

/// <summary>Topics below each other, which open in place. The two ways to play are shown by the controls themselves.</summary>
public sealed class HelpPage : Widget
{
    /// <summary>The controls stand after so many topics.</summary>
    private const int TopicsBeforeControls = 3;

    public HelpPage()
    {
        var rows = new List<Widget>();
        foreach (var topic in HelpTopic.ReadAll())
        {
            rows.Add(new TarvoTextExpander(topic.Name, new Text(topic.Text, TextStyle.Body, Tone.Text2) { Lines = 20 }));
            if (rows.Count == TopicsBeforeControls)
            {
                rows.Add(new TarvoTextExpander("Bowling Controls", ControlPictures.Bowling()));
                rows.Add(new TarvoTextExpander("Classic Batting Controls", ControlPictures.Batting()));
            }
        }
        Fill(
            new Row(0, new ScrollView(new Column(7, [.. rows])) { HasSoftEnds = true }.Size(820), new Space()).Packed(Side.Stretch),
            new PhotoFigure("Photos/Talk", 300).At(1, 1, -110, 150));
    }
}
