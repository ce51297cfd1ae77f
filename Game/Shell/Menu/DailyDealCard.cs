namespace Game;

/// <summary>A player of the day whom the store sells for less; any player of the own eleven until the deals are known.</summary>
public sealed class DailyDealCard : Widget
{
    public DailyDealCard(Action pressed) => Fill(new Button(pressed, new Row(
        0,
        new PlayerFace(CONTROLLER.allTeamBiosMen.BioData.ElementAtOrDefault(Dice.ForShow.Below(0, 100))?.Mid ?? 0, isWoman: false, Math.Max(0, CONTROLLER.totalUserData.userData.Tarvo.Hid)).Size(116, 140),
        new Plate(Skin.None, new Edges(14, 12, 12, 12), new Column(
            4,
            new Text("Daily deal", TextStyle.Label, Tone.Optic),
            new Text("New faces for your eleven, every day", TextStyle.Name) { Lines = 3 })).Grow()))
    { Surface = Skin.Glass with { Radius = 8 } }.Size(height: 140).Named("DailyDeal"));
}
