namespace Game;

/// <summary>The eight captains stand in a row; the chosen one steps forward.</summary>
public sealed partial class ChangeHomeTeam
{
    private static readonly string[] tarvoTeamDescriptions =
    [
        "They wait in the shallows, then strike. Home is Saltmere Quay, where the wind comes off the water.",
        "Nobody hits harder, nobody sweats more. Home is Foundry Park, between the chimneys.",
        "They play their best under lights. Home is Lamplight Bowl, where the night is purple and gold.",
        "They fly high and land softly. Home is Windover Downs, where the wind helps every six to the east.",
        "Small ground, big leaps. Home is Marsh Lane, where the ball never stops on the damp grass.",
        "A wall in defence, a tower with the ball. Home is Castle Green, below the old battlements.",
        "They dig in and don't let go. Home is Thornmoor Common, with the forest at the rope.",
        "Cool heads, quick paws. Home is Frostmark Oval, where the ball swings in the mountain air.",
    ];

    private readonly Text heading = new("", TextStyle.Label, Tone.Optic), clubName = new("", TextStyle.Title),
        goldCountText = new("", TextStyle.Number, Tone.Gold), teamDescription = new("", TextStyle.Body, Tone.Text) { Lines = 2 };
    private readonly Crest crest = new(0, 78);
    private readonly CaptainRow captains;
    private readonly Column chargeObject;
    private readonly Button nextBtn, backObj;

    public ChangeHomeTeam()
    {
        captains = new CaptainRow(OnTeamSelect);
        nextBtn = new Button("This is home", ChangeMyTeam, main: true, height: 60).Size(228);
        backObj = Page.Sign(Icon.Back, GoBack, 50).Named("Back");
        chargeObject = new Column(
            4, new Text("Changing costs", TextStyle.Label, Tone.Text2, Side.End),
            new Row(8, Money.GoldBar(22), goldCountText).Packed(along: Side.End));
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink, Radius: 0), 0) { Blocks = true },
        captains,
        new Drawing(0, 0, static (canvas, box) =>
        {
            PageBackdrop.Shade(canvas, box with { Bottom = box.Top + 130 }, Tone.Ink.Fade(.8f), Tone.Ink.Fade(0));
            PageBackdrop.Shade(canvas, box with { Top = box.Bottom - 270 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.97f));
        }),
        new Row(18, backObj, new Column(-3, heading, new Text("Where is home?", TextStyle.Title)).Packed(Side.Start)).Size(height: 64).At(0, 0, 40, 24),
        new Column(0, new Space(), new Plate(Skin.None, new Edges(40, 0, 40, 26), new Row(
            22, crest, new Column(4, clubName, teamDescription).Grow(), chargeObject, nextBtn)).Size(height: 122)));

    private void Refresh()
    {
        var isFree = changeMode == ChangeMode.Initial;
        heading.Value = $"{(IsWomen ? "Women's" : "Men's")} league" + (isFree ? IsWomen ? ", 2 of 2" : ", 1 of 2" : "");
        backObj.On = !isFree || IsWomen;
        nextBtn.Usable = Chosen >= 0;
        nextBtn.Value = isFree || Chosen != League.Hid ? "This is home" : IsWomen ? "Stay here" : "Next";
        chargeObject.On = !isFree && Chosen != League.Hid;
        goldCountText.Value = PlainNumber.Write(Price);
        crest.On = Chosen >= 0;
        crest.Club = Math.Max(0, Chosen);
        clubName.Value = CONTROLLER.TeamList.ElementAtOrDefault(Chosen)?.teamName ?? "Choose your club";
        teamDescription.Value =
            Chosen >= 0 ? tarvoTeamDescriptions[Chosen] : $"You play for it in the {(IsWomen ? "women's" : "men's")} league, and its ground is yours.";
        captains.Choose(Chosen, IsWomen);
    }
}
