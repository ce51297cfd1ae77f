namespace Game;

/// <summary>Tells the player what he should know of his saved progress, above any page and without stopping play.</summary>
public sealed class SaveNotice : SingletonScript<SaveNotice>
{
    private const float Seconds = 8, SecondsBetweenTries = 5;

    // A folder is told as it is written.
    private static readonly TextStyle style = TextStyle.Strong with { Capitals = false };

    private static string waiting = "";

    private NoticePage page = null!;
    private bool isSaving = true;
    private float nextTry;

    /// <summary>The data folder. A name in it that has other letters than the game, such as a player's own, would show as boxes.</summary>
    public static string Place => string.Join(
        Path.DirectorySeparatorChar,
        Files.Folder.Split(Path.DirectorySeparatorChar).Select(static name => Letters.Known(name, style) == name ? name : "…"));

    /// <summary>Shows a sentence for some seconds, as soon as no cover hides it.</summary>
    public static void Tell(string sentence) => waiting = sentence;

    protected override void Arrived()
    {
        page = new SceneObject("Notice", Owner) { On = false }.Add(new NoticePage());
        waiting = Preferences.IsAllLost ? $"Your progress is damaged and cannot be read. A copy of it stays in {Place}" : "";
    }

    protected override void Step()
    {
        if (Files.TakesWrites != isSaving)
        {
            isSaving = Files.TakesWrites;
            Tell(isSaving
                ? "Your progress is saved again."
                : $"Your progress cannot be saved. Is the disk full, or may nothing be written to {Place}?");
        }
        // Who has made room on the disk may have nothing more to do here.
        if (!isSaving && Clock.Real > nextTry)
        {
            nextTry = Clock.Real + SecondsBetweenTries;
            Preferences.FlushBeside();
        }
        if (waiting.Length > 0 && !CONTROLLER.isLoadingpage)
        {
            page.sentence.Value = waiting;
            (page.Owner.On, waiting) = (true, "");
            Cancel(Hide);
            After(Seconds, Hide);
        }
    }

    private void Hide() => page.Owner.On = false;

    private sealed class NoticePage : Screen
    {
        public readonly Text sentence = new("", style, align: Side.Middle) { Lines = 2 };

        public override int Order => PageLayer.Notice;

        protected override Widget Layout() =>
            new Layers(new Plate(new Skin(Tone.Slate7, Tone.Slate9, 12, Tone.Optic.Fade(.6f), Shadow: 20), (28, 16), sentence).Size(760).At(.5f, 0, 0, 20));
    }
}
