using SkiaSharp;

namespace Game;

/// <summary>The host sets the match before he opens his room.</summary>
public sealed class SelectTeamScreen(MultiplayerMenus menus) : Panel, IMatchSetUp
{
    private static readonly string[] leagues = [MatchPlan.Men, MatchPlan.Women], difficulties = ["easy", "medium", "hard"], lights = ["sunny", "night"];

    private readonly ClubSlab own = new("Choose your club");
    private readonly Text stadium = new("", TextStyle.Heading);

    private MatchPlan plan = new(MatchPlan.Men, 0, "easy", "sunny", 0, 0);

    /// <summary>The club that the player has taken for a match, as long as he stays in its league; else he plays as that of home.</summary>
    private int? taken;

    public bool HasFreeGrounds => true;

    protected override Action? Back => menus.GoBackToRoomCreation;

    public override void Show()
    {
        base.Show();
        SetLeague(plan.League);
    }

    public void SetStadium(int ground)
    {
        if (ground >= 0)
        {
            Set(plan with { Ground = ground });
        }
    }

    public void StartGame() => menus.OpenRoom(plan);

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(),
        Page.Header($"{MultiplayerMenus.Mode} - your room", "Set the match", menus.GoBackToRoomCreation),
        new Row(20, Left().Grow(), Right().Size(width: 380)).Packed(Side.Stretch).Grow(),
        Page.Foot(null, ("ESC", "Back"), ("ENTER", "Open the room")).Size(height: 34));

    private Column Left() => new(
        16,
        new Layers(
            new Row(-26, new Button(ChooseTeam, own).Named("ChangeClub").Grow(), Nobody().Grow()).Packed(Side.Stretch),
            Marks.Versus(26).At(.5f, .5f)).Size(height: 216),
        new Plate(Skin.Card, 22, new Column(
            14,
            new Row(
                24,
                Labelled("League", new Choice(0, place => SetLeague(leagues[place]), "Men", "Women")).Grow(),
                Labelled("Overs a side", new Choice(0, place => Set(plan with { Overs = place }), "2", "5")).Grow()),
            new Row(
                24,
                Labelled("Difficulty", new Choice(0, place => Set(plan with { Difficulty = difficulties[place] }), "Easy", "Medium", "Hard")).Grow(1.4f),
                Labelled("Light", new Choice(0, place => Set(plan with { Light = lights[place] }), "Day", "Night")).Grow()),
            new Space(),
            new Row(12, Icon.Info.Sized(22, Tone.Text2),
                new Text("You both play by these. Your opponent sees them before the match.", TextStyle.Body, Tone.Text2)))).Grow());

    private Column Right() => new(
        16,
        new Layers(
            new Drawing(0, 0, PaintGround),
            new Column(-2, new Text("Choose stadium", TextStyle.Label, Tone.Text2), stadium).Packed(Side.Start).At(0, 1, 18, -14),
            new Button("Change", () => gameController.stadiumSelectionPanel.Show(), height: 42).Named("ChangeGround").At(1, 1, -18, -14)).Size(height: 260),
        new Plate(Skin.Card, 22, new Column(
            12,
            Next("1", "Open the room", isNow: true),
            Next("2", "Send the room ID"),
            Next("3", "Play"),
            new Space(),
            new Button("Open the room", StartGame, main: true, height: 60))).Grow());

    private static Column Labelled(string label, Widget choice) => new(6, new Text(label, TextStyle.Label, Tone.Text2), choice);

    private static Row Next(string number, string what, bool isNow = false) => new(
        14,
        new Plate(new Skin(isNow ? Tone.Optic : Tone.Slate6, Radius: 15), 0,
            new Text(number, TextStyle.Number.At(19), isNow ? Tone.OnOptic : Tone.Text2, Side.Middle).At(.5f, .5f)).Size(30, 30),
        new Text(what, TextStyle.Strong, isNow ? Tone.Text : Tone.Text2));

    /// <summary>Where the opponent's club will stand.</summary>
    private static Layers Nobody() => new(
        new Drawing(0, 0, static (canvas, box) => Stripes.Draw(canvas, box, Tone.Slate6, .25f)),
        new Row(
            22,
            new Drawing(96, 96, static (canvas, box) => Letters.DrawCentred(canvas, "?", new SKPoint(box.MidX, box.MidY), TextStyle.Hero.At(110), Tone.Text3)),
            new Column(
                0, new Text("Opponent", TextStyle.Label, Tone.Text2),
                new Text("Your", TextStyle.Title, Tone.Text2), new Text("friend", TextStyle.Title, Tone.Text2),
                new Text("Picks a club on joining", TextStyle.Small, Tone.Text2)).Packed(Side.Start)).At(.5f, .5f));

    private void PaintGround(SKCanvas canvas, SKRect box)
    {
        using var card = Outline.Slab(box, 12);
        canvas.Save();
        canvas.ClipPath(card, antialias: true);
        PageBackdrop.PaintPhoto(canvas, box, $"Photos/Ground/{plan.Ground}");
        PageBackdrop.Shade(canvas, box with { Top = box.Top + 90 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.9f));
        canvas.Restore();
    }

    private void ChooseTeam() => menus.teamSelectionPanel.Choose(
        $"{MultiplayerMenus.Mode} - your room", facts: null, new Rival(PlayerName.Own(isHost: true), plan.Club, IsMe: true), opponent: null,
        club =>
        {
            taken = club;
            Set(plan with { Club = club });
            ShowAgain();
        },
        ShowAgain);

    /// <summary>Each league has its own club of the player's.</summary>
    private void SetLeague(string league)
    {
        taken = league == plan.League ? taken : null;
        Set(plan with { League = league });
        Set(plan with { Club = taken ?? Math.Max(0, CONTROLLER.totalUserData.userData.League.Hid) });
    }

    private void Set(MatchPlan next)
    {
        plan = next;
        plan.ShowLeague();
        (CONTROLLER.selectedGround, CONTROLLER.myTeamIndex) = (PlainNumber.Write(plan.Ground), plan.Club);
        own.Show(plan.Club, "Change");
        stadium.Value = StadiumPlans.NameOf(plan.Ground);
    }
}
