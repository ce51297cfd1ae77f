/*
 * Ties each value of a saved match to its name in the text and to the place in the game's state
 * where it lives. Settings, Over and Others work on static state and ignore the owner they are
 * given, while the two club tables work on the TeamInfo handed in. Reading takes two steps: a
 * field's Read turns a text into an action, or into null where it refuses the text, and the value
 * changes when that action is run. The names are the format itself, so a renamed entry no longer
 * finds its value in matches already saved.
 */
using static Game.SavedField;

namespace Game;

/// <summary>A section of a saved match.</summary>
/// <param name="IsRequired">False for one that only some matches have.</param>
public sealed record SavedSection(string Name, SavedField<object?>[] Fields, Func<bool> IsWritten, bool IsRequired = true);

/// <summary>Every value of a match that is kept, one table for writing and reading.</summary>
public static class SavedMatch
{
    /// <summary>
    /// Written under "cv" in Settings. Reading does not compare against it: a text of "12" puts 12
    /// into AutoSave.currentVersion, and the next write puts 14 again. Code that has to treat older
    /// matches differently must therefore look at AutoSave.currentVersion and not at this number.
    /// </summary>
    private const int Version = 14;

    /// <summary>A match beyond these limits was not played.</summary>
    private const int LastPlayer = SavedPlayer.Eleven - 1, Wickets = 10, Most = 9999;

    /// <summary>
    /// Limits include both ends, so an index up to LastPlayer, which is 10, is read and "11" gives
    /// null. They are fixed when the table is built, whereas the places are looked up afresh at
    /// each call. The order of the two "ts" entries matters. In the second innings the texts may be
    /// "181" and "4": the target takes the first, the sixes take the last. In the first innings
    /// there is just "4": the target's Pick gives null, and the sixes still get their 4. Optional
    /// entries without a Missing text leave the value as it was.
    /// </summary>
    public static readonly SavedField<object?>[] Settings =
    [
        Whole<object?>("mti", _ => ref CONTROLLER.myTeamIndex),
        Whole<object?>("oti", _ => ref CONTROLLER.opponentTeamIndex),
        new("cv", _ => PlainNumber.Write(Version), text => PlainNumber.ReadInt(text) is { } version ? _ => AutoSave.currentVersion = version : null),
        Flag<object?>("ca", _ => ref CONTROLLER.canAutoSave),
        Flag<object?>("so", _ => ref CONTROLLER.isSuperOver),
        Flag<object?>("sos", _ => ref CONTROLLER.isSuperOverStarted),
        Whole<object?>("tln", _ => ref CONTROLLER.testLoftedNo),
        Whole<object?>("bti", _ => ref CONTROLLER.BatTeamIndex).Within(0, 1),
        Whole<object?>("bowlti", _ => ref CONTROLLER.BowlTeamIndex).Within(0, 1),
        Text<object?>("p", _ => ref CONTROLLER.pitchType),
        Text<object?>("w", _ => ref CONTROLLER.weatherCondition),
        Text<object?>("g", _ => ref CONTROLLER.selectedGround),
        Whole<object?>("osi", _ => ref CONTROLLER.oversSelectedIndex).Within(0, 5),
        Whole<object?>("ppuo", _ => ref CONTROLLER.payperuseForOvers),
        Whole<object?>("ppus", _ => ref CONTROLLER.payperuseForStadium),
        Whole<object?>("mfb", _ => ref CONTROLLER.meFirstBatting).Within(0, 1),
        Whole<object?>("BattingTeamIndex", _ => ref CONTROLLER.BattingTeamIndex),
        Whole<object?>("BowlingTeamIndex", _ => ref CONTROLLER.BowlingTeamIndex),
        Player("si", () => CONTROLLER.StrikerIndex, striker => CONTROLLER.StrikerIndex = striker),
        Whole<object?>("nsi", _ => ref CONTROLLER.NonStrikerIndex).Within(0, LastPlayer),
        Player("cbi", () => CONTROLLER.CurrentBowlerIndex, bowler => CONTROLLER.CurrentBowlerIndex = bowler),
        Whole<object?>("wki", _ => ref CONTROLLER.wicketKeeperIndex).Within(0, LastPlayer),
        Text<object?>("dm", _ => ref CONTROLLER.difficultyMode),
        Whole<object?>("fci", _ => ref CONTROLLER.fielderChangeIndex).Within(1, FieldSets.Count),
        Whole<object?>("cfc", _ => ref CONTROLLER.computerFielderChangeIndex).Within(1, FieldSets.Count),
        Flag<object?>("hb", _ => ref CONTROLLER.HattrickBall),
        Whole<object?>("ci", _ => ref CONTROLLER.currentInnings).Within(0, 1),
        // Two values share the name "ts"; the target stands first, in the second innings only.
        Whole<object?>("ts", _ => ref CONTROLLER.TargetToChase) with
        {
            IsOptional = true, IsWritten = _ => CONTROLLER.currentInnings == 1, Pick = texts => texts.Count > 1 ? texts[0] : null,
        },
        Whole<object?>("rio", _ => ref CONTROLLER.RunsInAOver).Within(0, Most),
        Whole<object?>("wdio", _ => ref CONTROLLER.WideInAOver).Within(0, Most),
        Whole<object?>("dio", _ => ref CONTROLLER.DotInAOver).Within(0, Most),
        Flag<object?>("no", _ => ref CONTROLLER.NewOver),
        Flag<object?>("ibo", _ => ref CONTROLLER.InBetweenOvers),
        Whole<object?>("ts", _ => ref CONTROLLER.TournamentSixes) with { Pick = texts => texts[^1] },
        Whole<object?>("tsg", _ => ref CONTROLLER.TournamentStage),
        Text<object?>("bs", _ => ref CONTROLLER.BowlerSide),
        Text<object?>("bu", _ => ref AutoSave.ballUpdate),
        Whole<object?>("curbi", _ => ref CONTROLLER.CurrentBall).Within(-1, Most),
        Whole<object?>("wwr", _ => ref CONTROLLER.WagonWheelRuns).Optional(),
        Whole<object?>("ss", _ => ref CONTROLLER.strikerPartnershipRuns).Optional(),
        Whole<object?>("sbp", _ => ref CONTROLLER.strikerPartnershipBall).Optional(),
        Whole<object?>("rs", _ => ref CONTROLLER.NonstrikerPartnershipRuns).Optional(),
        Whole<object?>("rbp", _ => ref CONTROLLER.NonstrikerPartnershipBall).Optional(),
        Text<object?>("od", _ => ref CONTROLLER.overData).Optional(),
        Flag<object?>("aphigh", _ => ref CONTROLLER.isAutoPlayUsed_Highlights).Optional(),
        Whole<object?>("bounce", _ => ref CONTROLLER.bouncerNo).Optional(),
        Flag<object?>("drone", _ => ref CONTROLLER.isDroneCameraShownForTheMatch).Optional(),
    ];

    /// <summary>
    /// The state of the over under way, most of it held by AutoSave. The ball may be -1 as well as
    /// any index up to one less than the balls of an over, so with six balls the range would be -1
    /// to 5. Flags are written as "True" or "False" and read by bool.TryParse, which ignores case;
    /// another text, such as "1", is refused. A missing "celebid" keeps the value CONTROLLER
    /// already has.
    /// </summary>
    public static readonly SavedField<object?>[] Over =
    [
        Whole<object?>("cb", _ => ref AutoSave.currentBall).Within(-1, RunRate.BallsOfAnOver - 1),
        Whole<object?>("rsi", _ => ref AutoSave.runsScoredInOver).Within(0, Most),
        Whole<object?>("wkio", _ => ref AutoSave.WicketsInOver).Within(0, Wickets),
        Flag<object?>("mrr", _ => ref AutoSave.maxRunsReached),
        Flag<object?>("mwr", _ => ref AutoSave.maxWidesReached),
        Whole<object?>("cp", _ => ref AutoSave.currentPartnership).Within(0, Most),
        Flag<object?>("fio", _ => ref AutoSave.fourInOver),
        Flag<object?>("sio", _ => ref AutoSave.sixInOver),
        Flag<object?>("dbio", _ => ref AutoSave.dotBallInOver),
        Flag<object?>("wio", _ => ref AutoSave.wicketInOver),
        Flag<object?>("ms", _ => ref AutoSave.maxSixes),
        Flag<object?>("bowap", _ => ref CONTROLLER.bowlingAutoPlayed),
        Whole<object?>("celebid", _ => ref CONTROLLER.CelebrationId).Optional(),
    ];

    /// <summary>
    /// The letter goes before the four score names, giving "mcms" for the user and "ocms" for the
    /// opponent. "overData" is called the same in both tables, so there it is the TeamInfo passed
    /// as owner, and not the name, that decides which club is read or written.
    /// </summary>
    public static readonly SavedField<TeamInfo>[] UserClub = Club("m", "myteamDRS"), OpponentClub = Club("o", "oppteamDRS");

    /// <summary>
    /// Names need to differ within a section but not between sections: "imc" is coins in one and
    /// XPs in another. A List joins its numbers with a dash, so "SOInfo" looks like
    /// "5-1-2-0-0-3-1". Fewer than seven parts are refused, further ones are ignored, and a minus
    /// sign would count as a separator. Its places are filled in the order listed, so a new one
    /// belongs at the end. meFirstBatting is kept here and as "mfb" in Settings, so whichever is
    /// applied last counts. "learned" accepts each text at first, as Learned.Read runs inside the
    /// action.
    /// </summary>
    public static readonly SavedSection[] Others =
    [
        // The player's totals are written for whoever reads the text; a match never brings them back.
        new("UPL", [.. new (string, Func<int>)[]
        {
            ("rs", () => UserProfileList.RunsScored), ("bf", () => UserProfileList.BallsFaced), ("Sixes", () => UserProfileList.Sixes),
            ("Fours", () => UserProfileList.Fours), ("rg", () => UserProfileList.RunsGiven), ("bb", () => UserProfileList.BallsBowled),
            ("wt", () => UserProfileList.WicketsTaken), ("eb", () => UserProfileList.ExtrasBowled),
        }.Select(each => new SavedField<object?>(each.Item1, _ => PlainNumber.Write(each.Item2()), _ => _ => { }))], Always),
        new("CurrencyCoins",
        [
            Whole<object?>("rc", _ => ref CurrencyCoins.RunCoins),
            Whole<object?>("fc", _ => ref CurrencyCoins.FourCoins),
            Whole<object?>("sc", _ => ref CurrencyCoins.SixCoins),
            Whole<object?>("dbc", _ => ref CurrencyCoins.DotBallCoins),
            Whole<object?>("wc", _ => ref CurrencyCoins.WicketCoins),
            Whole<object?>("mc", _ => ref CurrencyCoins.MaidenCoins),
            Whole<object?>("htc", _ => ref CurrencyCoins.HattrickCoins),
            Whole<object?>("hofc", _ => ref CurrencyCoins.HOFCoins),
            Whole<object?>("acvc", _ => ref CurrencyCoins.AchievementsCoins),
            Whole<object?>("imc", _ => ref CurrencyCoins.inMatchCoins),
        ], Always),
        new("UserXPs",
        [
            Whole<object?>("fso", _ => ref UserXPs.FourAndSixInOver),
            Whole<object?>("psc", _ => ref UserXPs.PartnerShipXPs),
            Whole<object?>("mro", _ => ref UserXPs.MaxRunsInOver),
            Whole<object?>("dbwio", _ => ref UserXPs.DotBallAndWicketInOver),
            Whole<object?>("lrcio", _ => ref UserXPs.LessRunsConcededInOver),
            Whole<object?>("ac", _ => ref UserXPs.AchievementXPs),
            Whole<object?>("imc", _ => ref UserXPs.inMatchXPs),
        ], Always),
        new("WagonWheel",
        [
            Whole<object?>("tmb", _ => ref CONTROLLER.TotalMatchBalls).Within(0, Most),
            Text<object?>("wspb", _ => ref CONTROLLER.WagonString_PlayedBy),
            Text<object?>("wsrc", _ => ref CONTROLLER.WagonString_RunScored),
            Text<object?>("wsnb", _ => ref CONTROLLER.WagonString_NoOfBounce),
            Text<object?>("wsba", _ => ref CONTROLLER.WagonString_BallAngle),
            Text<object?>("wsfp", _ => ref CONTROLLER.WagonString_FirstPitchPoint),
            Text<object?>("wssp", _ => ref CONTROLLER.WagonString_SecondPitchPoint),
            Text<object?>("wstp", _ => ref CONTROLLER.WagonString_ThirdPitchPoint),
            Text<object?>("wsfpp", _ => ref CONTROLLER.WagonString_FinalPitchPoint),
            Text<object?>("wsfph", _ => ref CONTROLLER.WagonString_FirstPitchHeight),
            Text<object?>("wssph", _ => ref CONTROLLER.WagonString_SecondPitchHeight),
            Text<object?>("wstph", _ => ref CONTROLLER.WagonString_ThirdPitchHeight),
        ], Always),
        new("BallSimulation",
        [
            Text<object?>("bsbn", _ => ref CONTROLLER.BSString_BallNumber),
            Text<object?>("bssa", _ => ref CONTROLLER.BSString_swingAdded),
            Text<object?>("bsbo", _ => ref CONTROLLER.BSString_BallOrigin),
            Text<object?>("bsia", _ => ref CONTROLLER.BSString_InitialAngle),
            Text<object?>("bsih", _ => ref CONTROLLER.BSString_InitialHeight),
            Text<object?>("bspp", _ => ref CONTROLLER.BSString_PitchPoint),
            Text<object?>("bsfp", _ => ref CONTROLLER.BSString_FirstPitchAngle),
            Text<object?>("bsfph", _ => ref CONTROLLER.BSString_FirstPitchHeight),
        ], Always),
        new("Game",
        [
            Flag<object?>("FreeHit", _ => ref CONTROLLER.isFreeHitBall),
            Whole<object?>("BIndex", _ => ref CONTROLLER.noBallFacedBatsmanId),
            Whole<object?>("isMField", _ => ref AutoSave.isManualField).Optional("0"),
            Whole<object?>("mainUmpireid", _ => ref AutoSave.mainUmpireTexId).Optional("0"),
            Whole<object?>("sideUmpireid", _ => ref AutoSave.sideUmpireTexId).Optional("0"),
            new SavedField<object?>("learned", _ => JSONWriter.Write(AutoSave.learned), text => _ => AutoSave.learned = Learned.Read(text)).Optional("null"),
            Flag<object?>("batsmanDue", _ => ref AutoSave.isBatsmanDue).Optional("False"),
            Whole<object?>("DH", _ => ref CONTROLLER.directHitCount),
            Whole<object?>("DHM", _ => ref CONTROLLER.directHitMissCount),
            Whole<object?>("PCI", _ => ref CONTROLLER.PartnershipCommentaryIndex).Optional(),
            Whole<object?>("PC50I", _ => ref CONTROLLER.Partnership50CommentaryIndex).Optional(),
            Whole<object?>("PC100I", _ => ref CONTROLLER.Partnership100CommentaryIndex).Optional(),
        ], Always, IsRequired: false),
        new("HighLights",
        [
            Whole<object?>("Hu", _ => ref CONTROLLER.HighlightsUserWickets),
            Whole<object?>("Ha", _ => ref CONTROLLER.HighlightsAIWickets),
            Text<object?>("HP", _ => ref CONTROLLER.CurrentHighlightsPath),
            Text<object?>("HUI", _ => ref CONTROLLER.highlightsUniqueId),
            Text<object?>("Hts", _ => ref CONTROLLER.highlightUserTossSelection),
            Text<object?>("Htr", _ => ref CONTROLLER.highlightTossResult),
        ], Always, IsRequired: false),
        new("Rain",
        [
            Whole<object?>("RMTAO", _ => ref Sides.UserClub.actualOvers),
            Whole<object?>("ROTAO", _ => ref Sides.OpponentClub.actualOvers),
        ], Always, IsRequired: false),
        new("SuperOver",
        [
            List<object?>(
                "SOInfo", _ => ref CONTROLLER.Overs[0], _ => ref CONTROLLER.BowlerType, _ => ref CONTROLLER.LevelId,
                _ => ref CONTROLLER.CurrentLevelCompleted, _ => ref CONTROLLER.LevelFailed, _ => ref CONTROLLER.totalWickets,
                _ => ref CONTROLLER.meFirstBatting),
        ], () => MatchMode.Now.HasLevels, IsRequired: false),
        new("AchievementsNew",
        [
            List<object?>(
                "AchievementsContinueousBoundaries", _ => ref CONTROLLER.AchievementsConsecutiveFourCount,
                _ => ref CONTROLLER.AchievementsConsecutiveSixCount, _ => ref CONTROLLER.AchievementsConsecutiveWicketCount),
        ], () => MatchMode.Now.HasStreaks, IsRequired: false),
    ];

    /// <summary>
    /// Serves as IsWritten for sections that do not depend on the kind of match. Being written and
    /// being required are separate questions: "Game", "HighLights" and "Rain" use this too, yet
    /// have IsRequired false, so a saved match may lack them.
    /// </summary>
    private static bool Always() => true;

    /// <summary>
    /// Does the work of Whole for an index that is reached through a getter and a setter, since C#
    /// cannot return a ref to a property. The text passes two checks: Within reads it as a number
    /// and compares it with 0 and 10, then the inner reader wants a whole number. "10" gives an
    /// action that calls the setter, "11" gives null, and the setter does not run before that
    /// action does.
    /// </summary>
    private static SavedField<object?> Player(string name, Func<int> get, Action<int> set) => new SavedField<object?>(
        name, _ => PlainNumber.Write(get()), text => PlainNumber.ReadInt(text) is { } player ? _ => set(player) : null)
        .Within(0, LastPlayer);

    /// <summary>
    /// Builds the table for one club; the club itself comes in as the owner with each write or
    /// read, so the table holds no match state. The name for the reviews is passed whole because it
    /// does not follow the pattern of letter and ending. Wickets stop at 10, so "10" is read and
    /// "11" refused. The last two entries may be missing and then leave the club's value untouched.
    /// </summary>
    private static SavedField<TeamInfo>[] Club(string letter, string reviews) =>
    [
        Whole<TeamInfo>(letter + "cms", club => ref club.currentMatchScores).Within(0, Most),
        Whole<TeamInfo>(letter + "cmb", club => ref club.currentMatchBalls).Within(0, Most),
        Whole<TeamInfo>(letter + "cmw", club => ref club.currentMatchWickets).Within(0, Wickets),
        Whole<TeamInfo>(letter + "cme", club => ref club.currentMatchExtras).Within(0, Most),
        Text<TeamInfo>("overData", club => ref club.overData).Optional(),
        Whole<TeamInfo>(reviews, club => ref club.noofDRSLeft).Optional(),
    ];
}
