/*
 * Paints one goal of the ladder as a block holding its two level buttons, each step higher than
 * the one before. Paint takes its colours from the state of those buttons, so it follows whatever
 * the page last passed to them. The page sets IsPlayersPlace, which puts the player's figure on
 * top; the last step shows the cup while the figure stands elsewhere.
 */
using SkiaSharp;

namespace Game;

/// <summary>One goal with its two levels, as high as it is hard. Whoever has come so far stands on it.</summary>
public sealed class LadderStep : Widget
{
    /// <summary>
    /// Step 0 is 172 high and step 8 is 172 + 8 * 33 = 436. The two rooms are the space above a
    /// step at which a figure reaches full size.
    /// </summary>
    private const float Lowest = 172, Rise = 33, FigureMetre = 144, RoomForFigure = 266, RoomForChampion = 310;

    private readonly ChallengeManager[] levels;
    private readonly Text number, what;
    private readonly bool isTop;

    public LadderStep(int step, ChallengeManager[] levels)
    {
        this.levels = levels;
        var goal = LadderGoal.All[step];
        (number, what, isTop) = (
            new Text(PlainNumber.Write(goal.Needed), TextStyle.Big.At(44), align: Side.Middle), new Text(goal.What, TextStyle.Label.At(15), align: Side.Middle),
            step == LadderGoal.All.Count - 1);
        Height = Lowest + Rise * step;
        Fill(new Plate(Skin.None, new Edges(10, 6, 10, 0), new Column(8, new Column(-6, number, what), levels[0], levels[1])));
    }

    /// <summary>The highest level that the player may try is one of these.</summary>
    public bool IsPlayersPlace { get; set; }

    /// <summary>The last goal is reached too: the cup is the player's.</summary>
    private bool IsWon => isTop && levels[^1].levelStatus == SuperOverLevelStatus.levelUnlockedCompleted;

    protected override void Paint(SKCanvas canvas)
    {
        var club = ClubColours.Of(CONTROLLER.myTeamIndex).Main.Deep().Light(.06f);
        // A level that waits for a film counts as open here, since only levelLocked is left out.
        var isOpen = levels.Any(level => level.levelStatus != SuperOverLevelStatus.levelLocked);
        // A chosen level outranks the club's colour, and a step with both levels locked stays
        // grey.
        var colour = levels.Any(level => level.IsChosen) ? Tone.Optic : isOpen ? club : Tone.Slate8;
        new Skin(colour.Fade(.97f), colour.Dark(isOpen ? .5f : .3f).Fade(.97f), Radius: 3, Shadow: 6).Draw(canvas, Box);
        new Skin(isOpen ? SKColors.White.Fade(.9f) : Tone.Slate5, Radius: 1).Draw(canvas, Box with { Bottom = Box.Top + 3 });
        number.Colour = isOpen ? colour.On() : Tone.Text3;
        what.Colour = number.Colour;
        if (IsPlayersPlace)
        {
            // The figure shrinks where little space is left above the step. With Box.Top at 223
            // the batter gets (223 - 90) / 266 = 0.5 of its 144; from 356 on, Math.Min keeps it at
            // full size.
            var (photo, room) = IsWon ? (Photo.Champion(CONTROLLER.myTeamIndex), RoomForChampion) : (Photo.Batter(CONTROLLER.myTeamIndex), RoomForFigure);
            PhotoFigure.Draw(canvas, photo, new SKPoint(Box.MidX, Box.Top + 4), FigureMetre * Math.Min(1, (Box.Top - 90) / room));
        }
        else if (isTop)
        {
            Cup.Draw(canvas, SKRect.Create(Box.MidX - 52, Box.Top - 103, 104, 104));
        }
    }
}
