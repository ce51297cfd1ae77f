namespace Game;

/// <summary>Trails of the ball and flashes of the bat: which of them are the player's.</summary>
public static class Effects
{
    public const int Trails = 0, Hits = 1;

    public static readonly IReadOnlyList<string>
        TrailNames = ["Fire Blaze", "Thunder Bolt", "The Golden One", "Silver Streak", "Epic Cool", "Red Dragon"],
        HitNames = ["Star Struck", "Have A Blast", "Electric Rain", "Solar Flare", "Sonic Boom", "Earth Slam"];

    /// <summary>Where the player's choices are kept, by kind.</summary>
    private static readonly string[] keys = ["bowlsfxsid", "batsfxsid"];

    public static IReadOnlyList<string> Names(int kind) => kind == Trails ? TrailNames : HitNames;

    /// <summary>The one that he uses; -1 for none.</summary>
    public static int Chosen(int kind) =>
        Preferences.Get(keys[kind], 0) is >= 0 and var effect && effect < Names(kind).Count ? IsOwned(kind, effect) ? effect : 0 : -1;

    public static void Choose(int kind, int effect)
    {
        Preferences.Set(keys[kind], effect);
        Equip();
    }

    /// <summary>From now on the match shows what the player has chosen.</summary>
    public static void Equip()
    {
        ParticleRendererManager.SetEquippedParticleByIndex(Chosen(Trails), ParticleTriggerTypes.BallTrail);
        ParticleRendererManager.SetEquippedParticleByIndex(Chosen(Hits), ParticleTriggerTypes.ImpactHit | ParticleTriggerTypes.ImpactTrail);
    }

    /// <param name="kind"><see cref="Trails"/> or <see cref="Hits"/>.</param>
    public static bool IsOwned(int kind, int effect) => Owned(CONTROLLER.totalUserData.userData.SfxData)[kind][effect];

    public static void BuyFX(int kind, int effect)
    {
        var owned = Owned(CONTROLLER.totalUserData.userData.SfxData);
        owned[kind][effect] = true;
        CONTROLLER.totalUserData.userData.SfxData = Write(owned);
        UserDataSynchronizer.instance?.SaveUserData();
        ProgressSync.MeetService();
    }

    /// <summary>All that one or the other of two records says is owned.</summary>
    public static string Together(string one, string other) =>
        Write([.. Owned(one).Zip(Owned(other), static (mine, theirs) => mine.Zip(theirs, static (here, there) => here || there).ToArray())]);

    private static string Write(bool[][] owned) => string.Join('|', owned.Select(group => string.Join('-', group.Select(has => has ? 1 : 0))));

    /// <summary>The first of each kind is everybody's; flags that are missing count as not owned.</summary>
    private static bool[][] Owned(string flagsOfAll)
    {
        var groups = flagsOfAll.Split('|');
        return [.. new[] { Trails, Hits }.Select(kind =>
        {
            var flags = (groups.ElementAtOrDefault(kind) ?? "").Split('-');
            return Enumerable.Range(0, Names(kind).Count).Select(effect => effect == 0 || flags.ElementAtOrDefault(effect) == "1").ToArray();
        })];
    }
}
