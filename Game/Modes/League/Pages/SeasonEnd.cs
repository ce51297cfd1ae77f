using SkiaSharp;

namespace Game;

/// <summary>A league is over for the player: with the cup, or with how far he came.</summary>
public sealed class SeasonEnd : MatchPage
{
    private readonly Text
        league = new("", TextStyle.Label.At(18), Tone.Optic),
        verdict = new("", TextStyle.Hero.At(92)),
        word = new("", TextStyle.Body.At(20)) { Lines = 3 },
        place = new("", TextStyle.Big),
        won = new("", TextStyle.Big),
        points = new("", TextStyle.Big);

    /// <summary>So large that the cup over his head is seen whole.</summary>
    private readonly FigureSlab captain = new(metre: 370, below: 165);
    private readonly Confetti confetti = new();
    private Action? then;

    /// <summary>The menu shows it too, to whoever closed the game before he had seen it.</summary>
    public override int Order => PageLayer.Window;

    public override bool TakesKeys => true;

    public override bool Covers => true;

    /// <summary>What the match has led to.</summary>
    public LeagueNews? News { private get; set; }

    /// <summary>Shows itself once where the league has ended.</summary>
    /// <param name="then">Where the player was about to go.</param>
    /// <returns>False where there is nothing to show.</returns>
    public bool Opens(Action then)
    {
        if (News is not { Season: { } season } news)
        {
            return false;
        }
        News = null;
        (this.then, confetti.On) = (then, news.IsChampion);
        league.Value = LeagueEntry.LeagueName;
        (verdict.Value, word.Value) = season.Stage switch
        {
            _ when news.IsChampion => ("Champions!", $"{CONTROLLER.TeamList[CONTROLLER.myTeamIndex].teamName} have won the final. The cup is yours."),
            2 => ("Runners-up", news.KnockOut),
            1 => ("Semi-finalists", news.KnockOut),
            _ => ($"{Ordinal(season.Place)} of {CONTROLLER.TeamList.Length}", news.KnockOut),
        };
        (place.Value, won.Value, points.Value) = (Ordinal(season.Place), $"{season.Row.Won}/{season.Row.Played}", $"{season.Row.Points}");
        OLNavigationCn.AddBackCallBack(GoOn);
        GiveTimeToLook();
        ShowMe();
        // The player's own eleven has no photograph: his club lends it one.
        var club = Math.Max(0, LeagueEntry.HomeGround);
        captain.Arrive(
            news.IsChampion ? Photo.Champion(club) : Photo.Captain(club),
            news.IsChampion ? ClubColours.Of(club).Main.Deep().Light(.08f) : Tone.Slate5);
        Verdict.Land(verdict);
        return true;
    }

    protected override Widget Layout() => new Layers(
        new Drawing(0, 0, DrawNight) { Blocks = true },
        captain,
        confetti,
        new Column(
            12,
            league,
            verdict,
            word.Size(600),
            new Space(12),
            new Row(14, Figure("In the table", place), Figure("Matches won", won), Figure("Points", points)).Packed(Side.Stretch),
            new Space(16),
            new Button("Continue", GoOn, main: true, height: 60)).Size(600).At(1, .5f, -64));

    private void GoOn()
    {
        LeagueStore.Season = "";
        HideMe();
        then?.Invoke();
    }

    private static Plate Figure(string name, Text value) =>
        new Plate(Skin.Card, (20, 12), new Column(-4, new Text(name, TextStyle.Label.At(15), Tone.Text2), value)).Grow();

    private static string Ordinal(int place) => place switch { 1 => "1st", 2 => "2nd", 3 => "3rd", _ => $"{place}th" };

    private static void DrawNight(SKCanvas canvas, SKRect box)
    {
        PageBackdrop.PaintNight(canvas, box);
        PageBackdrop.Shade(canvas, box, Tone.Ink.Fade(.45f), Tone.Ink.Fade(.85f));
    }
}
