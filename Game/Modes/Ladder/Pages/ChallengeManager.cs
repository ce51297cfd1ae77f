/*
 * Draws one level of the ladder as a button and remembers its status and whether it is the chosen
 * one. The page passes both in through Show, and Draw and Sign read them when the button is
 * painted. A press only runs the action given to the constructor, so choosing and starting stay
 * with the page.
 */
using SkiaSharp;

namespace Game;

/// <summary>One level on its step: the kind of bowling, its number, and how the player stands with it.</summary>
public sealed class ChallengeManager : Widget
{
    /// <summary>
    /// Counted from 0: even levels are against pace, odd ones against spin.
    /// </summary>
    private readonly int level;

    public ChallengeManager(int level, Action pressed)
    {
        this.level = level;
        Height = 34;
        challengeButton = new Button(pressed, new Drawing(0, 0, Draw)) { Surface = Skin.None, IsChosen = () => IsChosen }.Named($"Level {level + 1}");
        Fill(challengeButton);
    }

    public readonly Button challengeButton;

    public SuperOverLevelStatus levelStatus { get; private set; } = SuperOverLevelStatus.levelLocked;

    /// <summary>The page tells about this level now.</summary>
    public bool IsChosen { get; private set; }

    /// <summary>
    /// The last arm covers a level that is open but has been neither passed nor failed.
    /// </summary>
    private Icon Sign => levelStatus switch
    {
        SuperOverLevelStatus.levelUnlockedCompleted => Icon.Check,
        SuperOverLevelStatus.levelUnlockedIncompleted => Icon.TurnBack,
        SuperOverLevelStatus.levelLocked => Icon.Lock,
        SuperOverLevelStatus.levelLockedView_PLay => Icon.Film,
        _ => Icon.Play,
    };

    public void Show(SuperOverLevelStatus status, bool isChosen)
    {
        (levelStatus, IsChosen) = (status, isChosen);
        // Only a locked level refuses the press; one that opens through a film must still take it.
        challengeButton.Usable = status != SuperOverLevelStatus.levelLocked;
    }

    private void Draw(SKCanvas canvas, SKRect box)
    {
        // The chosen arm stands first and hides the status colours, so on a chosen level only the
        // sign tells how it stands.
        var (fill, ink) = levelStatus switch
        {
            _ when IsChosen => (Tone.Ink, Tone.Optic),
            SuperOverLevelStatus.levelLocked => (Tone.Ink.Fade(.35f), Tone.Text3),
            SuperOverLevelStatus.levelUnlockedIncompleted => (Tone.Bad, SKColors.White),
            _ => (Tone.Ink.Fade(.34f), SKColors.White),
        };
        new Skin(fill, Radius: 5).Draw(canvas, box);
        (LadderGoal.IsAgainstPace(level) ? Icon.Bolt : Icon.Ball).Draw(canvas, SKRect.Create(box.Left + 9, box.MidY - 9, 18, 18), ink);
        // Shown from 1: level 4 reads "5" and, being even, carries the bolt.
        Letters.DrawCentred(canvas, PlainNumber.Write(level + 1), new SKPoint(box.Left + 43, box.MidY), TextStyle.Number.At(19), ink);
        Sign.Draw(canvas, SKRect.Create(box.Right - 27, box.MidY - 8, 16, 16), ink, 2.6f);
    }
}
