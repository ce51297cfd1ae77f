namespace Game;

/// <summary>Who plays whom, until both machines have loaded the ground; and the target between the innings, which both read equally long.</summary>
public sealed class MP_MatchRecord(MultiplayerManager room) : MatchRecordBase
{
    private const float SecondsToSee = 2, SecondsUnseen = .7f, SecondsToRead = 5, AboveClubs = -226;

    private readonly WaitNote waits = new("Waiting for opponent");
    private float endsAt;

    /// <summary>Always the player's own.</summary>
    protected override int SideAtLeft => 0;

    public override void ShowMe()
    {
        waits.On = false;
        base.ShowMe();
        After(SecondsToSee, GetReady);
        After(SecondsToSee + SecondsUnseen, TellWhoIsAwaited);
    }

    public override void showTargetScreen()
    {
        base.showTargetScreen();
        endsAt = Clock.Now + SecondsToRead;
        After(SecondsToRead, onContinue);
    }

    protected override Widget BesideClubs() => new Layers(
        waits.At(1, 0, -40, 28), Name(room.UserName).At(0, 1, 28, AboveClubs), Name(room.OpponentName).At(1, 1, -28, AboveClubs));

    protected override Widget BelowTarget() => new SecondsRing(() => endsAt - Clock.Now, SecondsToRead, 60);

    private static Plate Name(string name) => Marks.Note(new Text(name, TextStyle.Heading));

    private void GetReady() => ((MP_GameModel)GameModelScript).Meet(showSquadPage);

    /// <summary>Where the other machine is nearly ready too, the word would only flash up.</summary>
    private void TellWhoIsAwaited() => waits.On = true;
}
