using SkiaSharp;

namespace Game;

/// <summary>
/// The eleven as they bat. A card that is carried over another one sends it to its own place; where it is let go both have
/// exchanged their places already, and the cards only glide there.
/// </summary>
internal sealed class OrderBoard : Widget
{
    private const int Columns = 6;
    private const float Gap = 10, CardHeight = 214, GlidePace = 16;

    private readonly Dictionary<int, Carried> cards = [];
    private readonly DropPlace[] places;
    private readonly Button[] empties;
    private readonly Action<int> pressed;
    private float lastSeen;

    /// <param name="pressed">An empty place, or the place of a player.</param>
    /// <param name="swapped">The places of two players that change.</param>
    /// <param name="refused">A player was put where nobody stands.</param>
    /// <param name="rest">What stands behind the last place.</param>
    public OrderBoard(Action<int> pressed, Action<int, int> swapped, Action refused, Widget rest)
    {
        this.pressed = pressed;
        empties = [.. Enumerable.Range(0, UltimateTeamDataHandler.MAX_PLAYER_CURRENT_SQUAD).Select(place => new Button(
            () => pressed(place),
            new Text($"{place + 1}", TextStyle.Number.At(36), Tone.Text3).At(0, 0, 12, 4),
            new Column(8, new Row(0, Icon.Plus.Sized(40, Tone.Optic)).Packed(along: Side.Middle), new Text("Draft", TextStyle.Strong, align: Side.Middle))
                .At(.5f, .55f))
        { Surface = Skin.Glass with { Radius = 8 } }.Named("Place"))];
        places = [.. empties.Select((empty, place) => new DropPlace(
            _ => !empty.On, card => swapped(PlaceOf(card), place), empty) { Refused = _ => refused() })];
        Fill(new Grid(Columns, Gap, [.. places.Select(place => place.Size(height: CardHeight)), rest.Size(height: CardHeight)]));
    }

    /// <summary>Shows who stands where. Known cards go to their new places on their own, and one that was carried flies from the hand.</summary>
    /// <param name="card">How a player's card looks now, by his place.</param>
    public void Show(IReadOnlyList<BioData?> players, bool canMove, Func<int, Widget> card)
    {
        var before = cards.ToDictionary(each => each.Key, each => Shown(each.Value));
        foreach (var gone in cards.Keys.Except(players.Select(player => player?.Mid ?? -1)).ToArray())
        {
            cards[gone].Remove();
            cards.Remove(gone);
        }
        for (var place = 0; place < places.Length; place++)
        {
            empties[place].On = players[place] is null;
            if (players[place] is not { } player)
            {
                continue;
            }
            if (!cards.TryGetValue(player.Mid, out var carried))
            {
                cards[player.Mid] = carried = new Carried(null) { CanBeTakenBack = true }.Named("Player");
                carried.Pressed += () => pressed(PlaceOf(carried));
            }
            carried.CanMove = canMove;
            carried.Fill(card(place));
            carried.PutUnder(places[place], stay: false);
            carried.LocalPosition = !carried.IsAway && before.TryGetValue(player.Mid, out var from) ? Way(from, places[place].Box) : default;
        }
    }

    protected override void Paint(SKCanvas canvas)
    {
        var part = 1 - MathF.Exp(-GlidePace * Math.Clamp(Clock.Real - lastSeen, 0, .1f));
        lastSeen = Clock.Real;
        var from = Array.Find(places, place => CardOn(place)?.IsHeld == true);
        foreach (var place in places)
        {
            if (CardOn(place) is { IsHeld: false } card)
            {
                var goal = from is not null && place.IsGoal ? Way(from.Box, place.Box) : default;
                card.LocalPosition += (goal - card.LocalPosition) * part;
            }
        }
    }

    private static Carried? CardOn(DropPlace place) => place.Children.OfType<Carried>().FirstOrDefault();

    private static SKRect Shown(Carried card) =>
        SKRect.Create(card.Box.Left + card.LocalPosition.X, card.Box.Top - card.LocalPosition.Y, card.Box.Width, card.Box.Height);

    private static Vector3 Way(SKRect from, SKRect to) => from.IsEmpty || to.IsEmpty ? default : new(from.Left - to.Left, to.Top - from.Top, 0);

    private int PlaceOf(Carried card) => Array.FindIndex(places, place => card.Parent == place);
}
