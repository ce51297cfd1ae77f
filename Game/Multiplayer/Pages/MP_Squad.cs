namespace Game;

/// <summary>Both elevens for a moment, each with the name of its player.</summary>
public sealed class MP_Squad(MultiplayerManager room) : SquadBase
{
    private const float SecondsToRead = 3;

    /// <summary>The toss may begin.</summary>
    public bool IsRead { get; private set; }

    public override void ShowMe()
    {
        base.ShowMe();
        After(SecondsToRead, OnContinuetoNext);
    }

    protected override Widget Foot() => new Row(24, Name(room.UserName), Name(room.OpponentName)).Size(height: 44);

    private static Text Name(string name) => new Text(name, TextStyle.Hero.At(40), align: Side.Middle).Grow();

    private void OnContinuetoNext()
    {
        IsRead = true;
        Continue();
    }
}
