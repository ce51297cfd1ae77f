namespace Game;

/// <summary>One key or click calls a word to the other player. After a boundary or a wicket of one's own he can be poked, too.</summary>
public sealed class PelrinChat : MatchPage
{
    private const float SecondsSaid = 2, SecondsTeased = 3.4f, SecondsToPoke = 3;

    /// <summary>In a scene a batsman's card takes the place of the strip: the button stands below it, and what it opens above.</summary>
    private const float BelowCard = -8, AboveCard = -166;

    /// <summary>Where a poke is offered: below the word of the wicket, over the strip once that is back, or beside the open words.</summary>
    private static readonly Spot AtFoot = new(.5f, 1, 0, -40), AboveStrip = new(.5f, 1, 0, -150), BesideWords = new(1, 1, -40, -204);

    private readonly MultiplayerManager room;
    private readonly Bubble mine = new(), theirs = new();
    private readonly Button ChatButton, pokeBtn;
    private readonly Plate ChatBox;
    private readonly Text title = new("", TextStyle.Strong), poked = new("", TextStyle.Strong.At(26), Tone.OnOptic);
    private float pokeEndsAt;

    public PelrinChat(MultiplayerManager room)
    {
        this.room = room;
        ChatButton =
            new Button(OpenChatBox, new Row(10, Icon.Talk.Sized(24, Tone.Text), Marks.KeyHint("T")))
            { Surface = Skin.Glass with { Radius = 8 }, Padding = 12, CanBeTakenBack = true }
                .Size(height: 34).Named("Talk");
        pokeBtn = new Button(Poke, new Row(14, Reaction.All[1].Draw(44), poked, Marks.KeyHint("P", Tone.OnOptic)).Packed(Side.Middle))
        {
            Surface = new Skin(Tone.Optic, Tone.OpticPressed, 4, Slant: Outline.Slant, Shadow: 10),
            Padding = 30,
            On = false,
        }.Size(height: 60).Named("Poke");
        ChatBox = new Plate(Skin.Card, new Edges(16, 14, 16, 16), new Column(
            12,
            new Row(12, Icon.Talk.Sized(24, Tone.Optic), title.Grow(), Marks.KeyHint("T")),
            new Grid(4, 8, [.. Reaction.All.Select(Tile)])))
        { Blocks = true, On = false }.Size(536);
        room.On(RoomProperty.ShowMessages1, text => theirs.Show(Reaction.All[RoomProperty.ShowMessages1.Of(text)], SecondsSaid));
        room.On(RoomProperty.ReceivePoke, _ => theirs.Show(ChooseTease(), SecondsTeased));
    }

    public override int Order => PageLayer.Note;

    private bool HasStrip => GameModelScript.ScoreBoardScript.Owner.On;

    /// <summary>Whether words can be called.</summary>
    public void SetChatButtonState(bool state)
    {
        ChatButton.On = state;
        ChatBox.On &= state;
        ChatButton.At(0, 1, 40, HasStrip ? -95 : BelowCard);
        ChatBox.At(0, 1, 40, HasStrip ? -146 : AboveCard);
        pokeBtn.Spot = ChatBox.On ? BesideWords : HasStrip ? AboveStrip : AtFoot;
    }

    public void OpenChatBox()
    {
        title.Value = $"Say it to {room.OpponentName}";
        ChatBox.On = ChatButton.On && !ChatBox.On;
        mine.On &= !ChatBox.On;
    }

    /// <returns>False where it was not open.</returns>
    public bool CloseChatBox()
    {
        var wasOpen = ChatBox.On;
        ChatBox.On = false;
        return wasOpen;
    }

    /// <summary>Says it on both machines.</summary>
    public void GetMessageCode(int msg)
    {
        if (ChatBox.On)
        {
            ChatBox.On = false;
            // Beside the meter, and above the line over the strip.
            mine.At(0, 1, 183, HasStrip ? -142 : AboveCard).Show(Reaction.All[msg], SecondsSaid);
            room.Tell(RoomProperty.ShowMessages1.Is(msg));
        }
    }

    /// <summary>This player has something to be glad of.</summary>
    public void OfferPoke()
    {
        (poked.Value, pokeBtn.On, pokeEndsAt) = ($"Poke {room.OpponentName}", true, Clock.Real + SecondsToPoke);
    }

    /// <summary>Behind a page its time may have run out.</summary>
    protected override void Shown() => HideWhatIsOver();

    protected override void Step()
    {
        HideWhatIsOver();
        if (ChatButton.On && Input.Pressed(Key.T))
        {
            ChatButton.Press();
        }
        if (Input.Pressed(Key.P))
        {
            Poke();
        }
        for (var place = 0; place < Reaction.All.Length; place++)
        {
            if (Input.Pressed(Key.One + place))
            {
                GetMessageCode(place);
            }
        }
    }

    protected override Widget Layout() => new Layers(
        ChatButton,
        pokeBtn,
        ChatBox,
        mine,
        // Above the meter, the warnings and the signs that may stand on that side.
        theirs.At(1, 1, -40, -360));

    /// <summary>Two pokes of five mock what has just happened to this player: he is out, or has been hit for a boundary.</summary>
    private static Reaction ChooseTease() =>
        Dice.ForShow.Below(0, 5) >= 2 ? Reaction.Tongue : Sides.UserBats ? Reaction.BallCatch : Reaction.HeadShake;

    private void HideWhatIsOver()
    {
        mine.Step();
        theirs.Step();
        pokeBtn.On &= Clock.Real < pokeEndsAt;
    }

    private Widget Tile(Reaction reaction, int place) => new Button(
        () => GetMessageCode(place),
        new Column(5, new Row(0, reaction.Draw(50)).Packed(along: Side.Middle), new Text(reaction.Word, TextStyle.Label.At(15), align: Side.Middle))
            .Size(104).At(.5f, .5f),
        Marks.KeyHint($"{place + 1}").At(0, 0, 6, 6))
    { Surface = Skin.Row with { Radius = 8 } }.Size(height: 96).Named(reaction.Word);

    /// <summary>Once for each offer.</summary>
    private void Poke()
    {
        if (pokeBtn.On)
        {
            pokeBtn.On = false;
            room.Tell(RoomProperty.ReceivePoke.Is(true));
        }
    }
}
