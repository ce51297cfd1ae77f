/*
 * Builds the page of the theme vote and fills it from the day, the marked place and the clubs'
 * shares that the handler keeps. Layout makes the widgets, and DecideDisplayDetails puts the
 * current state into them, by the chosen tab. Whoever changes that state has to call it
 * afterwards, as nothing here watches for changes. Candidates and yesterday's results share one
 * kind of paper, which shows a percentage only for counted votes.
 */
using SkiaSharp;

namespace Game;

/// <summary>Today's theme is a banner, tomorrow's are ballot papers.</summary>
public sealed partial class GameChangersHandler
{
    /// <summary>
    /// Places among the tabs in the order that Layout names them. Tomorrow is place 0 and falls to
    /// the default case.
    /// </summary>
    private const int YesterdayTab = 1, ClubsTab = 2;

    private readonly Text
        endsIn = new("Ends in", TextStyle.Label),
        TimerText = new("", TextStyle.Number.At(23)),
        todayGCTitle = new("", TextStyle.Hero.At(76)),
        todayGCDesc = new("", TextStyle.Body.At(19)),
        MainTitle = new("", TextStyle.Heading),
        VoteCoinRewardCountText = new("", TextStyle.Number.At(24), Tone.Coin);

    private readonly Button VoteNowBtn;
    private readonly Drawing GetFreeCoinImg = Money.Coin(28);
    private readonly Layers papers = new();
    /// <summary>
    /// A theme's number is its index here, with 0 for none. GameChangerDay.Read lets only numbers
    /// from 0 to 16 through, so texts and signs must cover all of these.
    /// </summary>
    private readonly GameChanger[] themes = GameChanger.ReadAll();
    private Row voteRow = null!, wallet = null!;
    private Tabs tabs = null!;

    /// <summary>
    /// The button is made here because a field initialiser cannot refer to the instance method
    /// Vote.
    /// </summary>
    public GameChangersHandler() => VoteNowBtn = new Button("", Vote, main: true, height: 54);

    protected override Widget Layout()
    {
        // Comes before the tabs, because their callback leads to DecideDisplayDetails, which uses
        // this row.
        voteRow = new Row(14, GetFreeCoinImg, VoteCoinRewardCountText, VoteNowBtn.Size(210));
        tabs = new Tabs(0, _ => DecideDisplayDetails(), "Tomorrow", "Yesterday", "Clubs");
        return Page.Of(
            PageBackdrop.Dim(),
            Page.Header("Game changer", "The theme of the day", Disable, wallet = Page.Wallet()),
            new Layers(
                new Drawing(0, 0, PaintBanner),
                new Column(
                    2, new Row(14, Marks.Chip("Today", Tone.Optic, 16), endsIn, TimerText), todayGCTitle, todayGCDesc)
                    .Packed(Side.Start).At(0, .5f, 28)).Size(height: 178),
            new Row(24, tabs, new Space(), MainTitle),
            papers.Grow(),
            Page.Foot(voteRow, ("ESC", "Back")));
    }

    private void DecideDisplayDetails()
    {
        // While tabs is still null, the view counts as Tomorrow.
        var (today, view) = (themes[day.Today], tabs?.Chosen ?? 0);
        (todayGCTitle.Value, todayGCDesc.Value) = day.Today == 0 ? ("No Game Changer today", "") : (today.Title, today.Description);
        // Votes are cast on the first tab only, and only while there are candidates; an option of
        // "0" from the service leaves none.
        voteRow.On = view == 0 && day.Tomorrow.Length > 0;
        endsIn.On = TimerText.On = IsDayKnown;
        switch (view)
        {
            case YesterdayTab:
                MainTitle.Value = "Yesterday's vote results";
                // Entries of theme 0 are dropped. For a day without a theme, Read puts in three of
                // them, so the text appears instead of papers.
                Show([.. day.Yesterday.Where(each => each.Theme > 0).Select(each => Paper(themes[each.Theme], each.Percent))], "Nobody voted yesterday.");
                break;
            case ClubsTab:
                MainTitle.Value = "Points of the day";
                papers.Fill(new ClubShares(DIL_TeamRatio));
                break;
            default:
                MainTitle.Value = "Tomorrow's Game Changer";
                Show([.. day.Tomorrow.Select(Candidate)], "Voting for tomorrow's Game Changer is currently unavailable.");
                DecideNumofVoteButtons();
                break;
        }
    }

    private void DecideNumofVoteButtons()
    {
        var most = GameChangerDay.Votes;
        // With 2 of 3 votes left, the button says "Vote again" and the reward is the second one.
        // With none left the index would be 3, so it is capped at 2 and the last reward stays,
        // with a faded coin. Before the day is known all three count as left, yet the button is
        // off.
        var left = IsDayKnown ? Math.Clamp(RemainingVoteCnt, 0, most) : most;
        (VoteNowBtn.Value, VoteNowBtn.Usable) =
            (!IsDayKnown ? "Not open now" : left == most ? "Vote now" : left > 0 ? "Vote again" : "All votes cast", IsDayKnown && left > 0);
        VoteCoinRewardCountText.Value = $"GET {day.Rewards[Math.Min(most - left, most - 1)]}";
        GetFreeCoinImg.Alpha = left > 0 ? 1 : .25f;
    }

    private void Show(Widget[] shown, string otherwise) =>
        papers.Fill(shown.Length > 0 ? new Row(18, shown).Packed(Side.Stretch) : new Text(otherwise, TextStyle.Heading, Tone.Text2, Side.Middle).At(.5f, .4f));

    /// <summary>
    /// Selection goes by place, not by theme number; SubmitVote looks up the theme in day.Tomorrow.
    /// </summary>
    private Widget Candidate(int theme, int place) =>
        new Button(() => SelectedOption(place), Paper(themes[theme], null, place == chosen)).Grow().Named($"Candidate{place}");

    /// <param name="percent">Of the votes; null before they are counted.</param>
    private static Plate Paper(GameChanger theme, int? percent, bool isChosen = false) => new Plate(
        new Skin(Tone.Chalk, Radius: 6, Edge: isChosen ? Tone.Optic : null, Shadow: 12), (24, 20),
        theme.Sign.Sized(130, Tone.Ink.Fade(.08f), 1.5f).Shown(percent is null).At(1, 1),
        new Column(
            14,
            new Row(
                14,
                new Plate(new Skin(Tone.Ink, Radius: 5), 0, theme.Sign.Sized(28, Tone.Optic).At(.5f, .5f)).Size(46, 46),
                new Text(theme.Title, TextStyle.Heading, Tone.Ink).Grow(),
                Icon.Check.Sized(30, Tone.Good.Dark(.3f), 3.4f).Shown(isChosen)),
            new Text(theme.Description, TextStyle.Body.At(19), Tone.Slate6) { Lines = 3 },
            new Space(),
            new Row(14, new PartBar((percent ?? 0) / 100f, Tone.Slate5, Tone.Slate9.Fade(.14f)).Grow(),
                new Text($"{percent}%", TextStyle.Number.At(24), Tone.Ink)).Shown(percent is not null))).Grow();

    /// <summary>A batter swings out of the stripes; his legs stay behind the papers.</summary>
    private static void PaintBanner(SKCanvas canvas, SKRect box)
    {
        Stripes.Draw(canvas, box, ClubColours.Of(CONTROLLER.myTeamIndex).Main.Deep().Light(.1f), slant: 0);
        canvas.Save();
        // The clip reaches 90 above the banner, so the figure may rise out of it, but ends at its
        // lower edge. Restore lifts the clip again for whatever is drawn next.
        canvas.ClipRect(box with { Top = box.Top - 90 });
        PhotoFigure.Draw(canvas, "Photos/Slog", new SKPoint(box.Right - 530, box.Bottom + 170), 210);
        canvas.Restore();
    }
}
