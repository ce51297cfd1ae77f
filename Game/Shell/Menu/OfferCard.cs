namespace Game;

/// <summary>Something worth a look today, with a player's face beside it.</summary>
public sealed class OfferCard : Widget
{
    /// <param name="face">Anybody's where none is given.</param>
    /// <param name="price">In gold; null for what is not sold here.</param>
    public OfferCard(string over, string text, Action pressed, PlayerFace? face = null, int? price = null) => Fill(new Button(pressed, new Row(
        0,
        (face ?? AnyFace()).Size(116, 140),
        new Plate(Skin.None, new Edges(14, 12, 12, 12), new Column(
            4,
            new Text(over, TextStyle.Label, Tone.Optic),
            new Text(text, TextStyle.Name) { Lines = 3 },
            new Space().Shown(price is not null),
            Page.Price("Buy", price ?? 0, isGold: true, pressed, 36).Shown(price is not null))).Grow()))
    { Surface = Skin.Glass with { Radius = 8 } }.Size(height: 140).Named(over));

    private static PlayerFace AnyFace()
    {
        var isWoman = Dice.ForShow.Below(0, 2) == 0;
        var players = (isWoman ? CONTROLLER.allTeamBiosWomen : CONTROLLER.allTeamBiosMen).BioData;
        var player = players.Length > 0 ? Dice.ForShow.OneOf(players) : new BioData();
        return new PlayerFace(player.Mid, isWoman, player.Tid);
    }
}
