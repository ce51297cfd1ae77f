/*
 * Describes how the players and sides of a saved match are written and read, with slot 0 for the
 * user's side and slot 1 for the opponent's. A reader begins with a player from Make, takes the
 * table for the slot from Of, and runs the actions that its fields give for the texts. Make comes
 * first for two reasons: most places lead through BatsmanList, BowlerList or posInfo, and optional
 * fields that are missing keep what Make has set, such as 4 for timeToReachCrease.
 */
using static Game.SavedField;

namespace Game;

/// <summary>A player in a saved match: one line, whose names differ a little between the two sides.</summary>
public static class SavedPlayer
{
    /// <summary>
    /// SavedMatch derives its highest player index from this, 11 - 1 = 10, and refuses a striker,
    /// non-striker, bowler or keeper beyond it. Changing the number moves those limits too.
    /// </summary>
    public const int Eleven = 11;

    /// <summary>
    /// Built once and shared by all callers. The position is the slot, user first, and must agree
    /// with Side, which takes slot 0 for the user as well.
    /// </summary>
    private static readonly SavedField<PlayerInfo>[][] sides = [Fields(isUser: true), Fields(isUser: false)];

    /// <summary>
    /// Hands out the shared table itself, not a copy. A slot other than 0 or 1 throws here, whereas
    /// Side takes any slot but 0 for the opponent.
    /// </summary>
    public static IReadOnlyList<SavedField<PlayerInfo>> Of(int slot) => sides[slot];

    /// <summary>
    /// Makes a new table at each call. A colour is written as red, green and blue, for instance
    /// "12$34$56", without its alpha, so it comes back opaque. A part above 255 or fewer than three
    /// parts make the text unreadable. Neither field is optional.
    /// </summary>
    public static SavedField<PlayingTeamInfo>[] Side(int slot) =>
    [
        Colour<PlayingTeamInfo>(slot == 0 ? "mpcolor" : "opcolor", side => ref side.patternColor),
        Text<PlayingTeamInfo>("inngsplayed", side => ref side.inningsPlayed),
    ];

    /// <summary>A player as he is before his line is read.</summary>
    public static PlayerInfo Make() => new()
    {
        BatsmanList = new BatsmenInfo(),
        BowlerList = new BowlerInfo { posInfo = new BowlerInitInfo { timeToReachCrease = 4, noBallPos = -10 } },
    };

    /// <summary>
    /// The order of the entries counts in one place: "bowlsk" sets the special skill along with the
    /// ordinary one, so "splbowlsk" has to follow it. With 60 and then 75 the player ends at 60 and
    /// 75; the other way round both would be 60. The marks "ik", "ic" and "isbow" are written where
    /// they hold, so a missing one leaves the false that a new player starts with.
    /// </summary>
    private static SavedField<PlayerInfo>[] Fields(bool isUser)
    {
        // The first prefix goes before the start positions, the camera and the reach time, as in
        // "bInitOTW" and "oInitOTW"; the second goes before "bt", "baxn" and "bnopos", which makes
        // "obt" for an opponent. Names that fit neither pattern are chosen in their own entries.
        var (one, other) = isUser ? ("b", "") : ("o", "o");
        return
        [
            Text<PlayerInfo>("name", player => ref player.PlayerName),
            Whole<PlayerInfo>("pid", player => ref player.BatsmanList.pid).Optional(),
            Whole<PlayerInfo>("pmid", player => ref player.BatsmanList.mid).Optional(),
            Whole<PlayerInfo>("bo", player => ref player.BatsmanList.batsmanOrder),
            Number<PlayerInfo>(isUser ? "bats" : "batsk", player => ref player.BatsmanList.battingSkill),
            Number<PlayerInfo>("tmsk", player => ref player.BatsmanList.batsmanTimingSkill),
            new("bowlsk", player => PlainNumber.Write(player.BowlerList.bowlingSkill), ReadBowlingSkill),
            Number<PlayerInfo>("splbowlsk", player => ref player.BowlerList.specialBowlingSkill).Optional(),
            Whole<PlayerInfo>("hd", player => ref player.head).Optional(),
            Whole<PlayerInfo>("hr", player => ref player.hair).Optional(),
            Whole<PlayerInfo>("hrc", player => ref player.haircolor).Optional(),
            Whole<PlayerInfo>("bm", player => ref player.beard).Optional(),
            Whole<PlayerInfo>("bmc", player => ref player.beardcolor).Optional(),
            Whole<PlayerInfo>("ibro", player => ref player.eyebrow).Optional(),
            Whole<PlayerInfo>("ibroc", player => ref player.eyebrowcolor).Optional(),
            Whole<PlayerInfo>("ib", player => ref player.eyeball).Optional(),
            Whole<PlayerInfo>("sk", player => ref player.skin).Optional(),
            Whole<PlayerInfo>("cap", player => ref player.cap).Optional(),
            Text<PlayerInfo>("jno", player => ref player.jerseyno).Optional(),
            Number<PlayerInfo>("ht", player => ref player.height).Optional(),
            Whole<PlayerInfo>("sbfx", player => ref player.sBowlFX).Optional(),
            Whole<PlayerInfo>("sifx", player => ref player.sImpactFX).Optional(),
            Text<PlayerInfo>("bath", player => ref player.BatsmanList.BattingHand),
            Text<PlayerInfo>("bowlh", player => ref player.BowlerList.BowlingHand),
            Text<PlayerInfo>(isUser ? "bowls" : "bs", player => ref player.BowlerList.Style),
            new(other + "bt", player => player.BowlerList.bowlType is { } type ? PlainNumber.Write(type) : "", ReadBowlType) { IsOptional = !isUser },
            Whole<PlayerInfo>(other + "baxn", player => ref player.BowlerList.bowlAction).Optional(),
            Vector<PlayerInfo>(one + "InitOTW", player => ref player.BowlerList.posInfo.initialOTWPos).Optional(),
            Vector<PlayerInfo>(one + "InitATW", player => ref player.BowlerList.posInfo.initialATWPos).Optional(),
            Vector<PlayerInfo>(one + "InitOTWHL", player => ref player.BowlerList.posInfo.initialOTWPosHL).Optional(),
            Vector<PlayerInfo>(one + "InitATWHL", player => ref player.BowlerList.posInfo.initialATWPosHL).Optional(),
            Vector<PlayerInfo>(one + "CamInfo", player => ref player.BowlerList.posInfo.camInitPos).Optional(),
            Number<PlayerInfo>(one + "ReachTime", player => ref player.BowlerList.posInfo.timeToReachCrease).Optional(),
            Number<PlayerInfo>(other + "bnopos", player => ref player.BowlerList.posInfo.noBallPos).Optional(),
            Mark<PlayerInfo>("ik", player => ref player.isKeeper),
            Mark<PlayerInfo>("ic", player => ref player.isCaptain),
            Mark<PlayerInfo>("isbow", player => ref player.isBowler),
            Whole<PlayerInfo>("cent", player => ref player.BatsmanList.centuryIndex),
            Text<PlayerInfo>("Status", player => ref player.BatsmanList.Status),
            Text<PlayerInfo>("Status1", player => ref player.BatsmanList.Status1).Optional(),
            Whole<PlayerInfo>("rs", player => ref player.BatsmanList.RunsScored),
            Whole<PlayerInfo>("bp", player => ref player.BatsmanList.BallsPlayed),
            Whole<PlayerInfo>("Fours", player => ref player.BatsmanList.Fours),
            Whole<PlayerInfo>("Sixes", player => ref player.BatsmanList.Sixes),
            Whole<PlayerInfo>("FOW", player => ref player.BatsmanList.FOW),
            Whole<PlayerInfo>("rg", player => ref player.BowlerList.RunsGiven),
            Whole<PlayerInfo>("bb", player => ref player.BowlerList.BallsBowled),
            Whole<PlayerInfo>("Maiden", player => ref player.BowlerList.Maiden),
            Whole<PlayerInfo>("Wicket", player => ref player.BowlerList.Wicket),
            Whole<PlayerInfo>("mbim", player => ref player.BowlerList.maxBallInMatch),
            Whole<PlayerInfo>("wibc", player => ref player.BowlerList.WicketsInBallCount),
        ];
    }

    /// <summary>A bowler's skill is that in special deliveries too, unless the line goes on to tell another.</summary>
    private static Action<PlayerInfo>? ReadBowlingSkill(string text) => PlainNumber.ReadFloat(text) is { } skill
        ? player => player.BowlerList.bowlingSkill = player.BowlerList.specialBowlingSkill = skill
        : null;

    /// <summary>An empty text stands for a player who does not bowl.</summary>
    private static Action<PlayerInfo>? ReadBowlType(string text) => PlainNumber.ReadInt(text) is { } type
        ? player => player.BowlerList.bowlType = type
        : text.Length == 0 ? player => player.BowlerList.bowlType = null : null;
}
