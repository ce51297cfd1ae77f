/*
 * Shows a message at the top of the screen and then takes it away again. Show makes a new scene
 * object for each message, so toasts share no state. setMessge sets the text and starts both the
 * slide and the wait, and the wait ends in disableToast.
 */
namespace Game;

/// <summary>A short message that goes by itself after two seconds, also while the game stands still.</summary>
/// <param name="isDone">It tells that something has worked, and bears a tick.</param>
public sealed class Toast(bool isDone) : Screen
{
    private const float Seconds = 2, Above = 120, SlideSeconds = .35f;

    private readonly Text toastMsg = new("", TextStyle.BodyStrong, Tone.Ink);
    private readonly Layers slip = new();

    public override int Order => PageLayer.Toast;

    public override float FadeSeconds => .25f;

    public static void Show(string message, bool isDone = false) => new SceneObject("Toast").Add(new Toast(isDone)).setMessge(message);

    public void setMessge(string message)
    {
        toastMsg.Value = message;
        slip.LocalPosition = new Vector3(0, Above, 0);
        // The slide and the wait start together, so of the 2 seconds .35 go to sliding in and
        // about 1.65 are left at rest.
        slip.MoveTo(default, SlideSeconds, local: true).Ease(Ease.OutBack).RealTime();
        Run(WaitInRealTime);
    }

    /// <summary>
    /// Removes the whole scene object, which Show made for this toast alone.
    /// </summary>
    public void disableToast() => Owner.Remove();

    protected override Widget Layout()
    {
        var (icon, tone) = isDone ? (Icon.Check, Tone.Good) : (Icon.Info, Tone.Info);
        slip.Fill(new Plate(
            new Skin(Tone.Chalk, Radius: 5, Shadow: 12, Bar: tone), new Edges(22, 14, 22, 14),
            new Row(12, icon.Sized(22, tone.Dark(.3f), 2.6f), toastMsg)));
        return new Layers(slip.At(.5f, 0, 0, 28));
    }

    private IEnumerator<Wait> WaitInRealTime()
    {
        yield return new Wait(Seconds, Real: true);
        disableToast();
    }
}
