namespace Game;

/// <summary>The player's progress in both leagues, his grounds and his effects.</summary>
public sealed class UserData
{
    public MonoUserData Tarvo = new(), WTarvo = new();

    /// <summary>The progress in the league being played.</summary>
    public MonoUserData League => Sides.AreWomen ? WTarvo : Tarvo;

    /// <summary>By ground, joined by "-": overs played there, and 1 where it is his.</summary>
    public string Overs = "0-0-0-0-0-0-0-0", Stadiums = "0-0-0-0-0-0-0-0";

    /// <summary>Effects of the ball, then those of the bat.</summary>
    public string SfxData = "1-0-0-0-0-0|1-0-0-0-0-0";

    public void SetSfxdata(string effects) => SfxData = effects;
}
