namespace Game;

/// <summary>A short message that goes by itself after two seconds, also while the game stands still.</summary>
public sealed class Toast : Screen
{
    private const float Seconds = 2, Above = 120, SlideSeconds = .35f;

    private readonly Text toastMsg = new("", TextStyle.BodyStrong, Tone.Ink);
    private readonly Layers slip = new();

    public override int Order => PageLayer.Toast;

    public override float FadeSeconds => .25f;

    public static void Show(string message) => new SceneObject("Toast").Add(new Toast()).setMessge(message);

    public void setMessge(string message)
    {
        toastMsg.Value = message;
        slip.LocalPosition = new Vector3(0, Above, 0);
        slip.MoveTo(default, SlideSeconds, local: true).Ease(Ease.OutBack).RealTime();
        if (Clock.Scale < 1)
        {
            Run(WaitInRealTime);
        }
        else
        {
            After(Seconds, disableToast);
        }
    }

    public void disableToast() => Owner.Remove();

    protected override Widget Layout()
    {
        slip.Fill(new Plate(
            new Skin(Tone.Chalk, Radius: 5, Shadow: 12, Bar: Tone.Good), new Edges(22, 14, 22, 14),
            new Row(12, Icon.Check.Sized(22, Tone.Good.Dark(.3f), 2.6f), toastMsg)));
        return new Layers(slip.At(.5f, 0, 0, 28));
    }

    private IEnumerator<Wait> WaitInRealTime()
    {
        yield return new Wait(Seconds, Real: true);
        disableToast();
    }
}
