using Engine;
using Game;

namespace Tools.Matches;

/// <summary>
/// The first scene of a trial whose player has sound, and by chance whatever he may own, switch or choose before a match: a
/// fault hides behind what nobody has tried.
/// </summary>
internal sealed class ChosenMatch(int seed) : Scene
{
    private const int Boosters = 100;

    private static readonly string[]
        levels = ["easy", "medium", "hard"], lights = ["sunny", "night"], cameras = ["bowler's end", "batter's end"], controls = ["classic controls", "pro controls"];

    private readonly Draws luck = new(seed);

    public static IEnumerable<string> All => [.. levels, .. lights, .. cameras, .. controls];

    public override void Build()
    {
        var camera = CONTROLLER.cameraType;
        new SceneObject("SoundController", Root).Add(new SoundController());
        ChooseSides();
        (CONTROLLER.difficultyMode, CONTROLLER.weatherCondition) = (luck.OneOf(levels), luck.OneOf(lights));
        (CONTROLLER.selectedGround, CONTROLLER.pitchType) = ($"{luck.Below(0, Sides.Clubs)}", "dead");
        Own(luck);
        if (camera != SoakCommand.ByChance)
        {
            CONTROLLER.cameraType = CONTROLLER.tempCameraSettings = camera;
        }
        foreach (var choice in new[] { CONTROLLER.difficultyMode, CONTROLLER.weatherCondition, cameras[CONTROLLER.cameraType], controls[CONTROLLER.controllerType] })
        {
            Reached.Count(choice);
        }
        Load("Ground");
    }

    /// <summary>What counts in every kind of match.</summary>
    public static void Own(Draws luck)
    {
        foreach (var row in SettingSwitch.Audio.Concat(SettingSwitch.Video))
        {
            row.Field() = luck.Below(0, 2);
        }
        CONTROLLER.classicControllerTutorialStatus = CONTROLLER.bowlingTutorialStatus = 1 - CONTROLLER.TutorialToggle;
        // As in a new process.
        (CONTROLLER.perfectShotFreezeCount, CONTROLLER.changeSettingsInGame) = (0, false);
        (CONTROLLER.cameraType, CONTROLLER.controllerType) = (CONTROLLER.tempCameraSettings, CONTROLLER.tempControlSettings) = (luck.Below(0, 2), luck.Below(0, 2));
        (CONTROLLER.PowerHitCount, CONTROLLER.SpecialDeliveryCount) = (luck.Below(0, 2) * Boosters, luck.Below(0, 2) * Boosters);
        IReadOnlyList<string>[] effects = [Effects.TrailNames, Effects.HitNames];
        CONTROLLER.totalUserData.userData.SfxData = string.Join('|', effects.Select(static names => string.Join('-', names.Select(static _ => 1))));
        Effects.Choose(Effects.Trails, luck.Below(-1, Effects.TrailNames.Count));
        Effects.Choose(Effects.Hits, luck.Below(-1, Effects.HitNames.Count));
    }

    /// <summary>Two clubs, and the player's men in any order behind any captain.</summary>
    private void ChooseSides()
    {
        CONTROLLER.myTeamIndex = luck.Below(0, Sides.Clubs);
        CONTROLLER.opponentTeamIndex = (CONTROLLER.myTeamIndex + luck.Below(1, Sides.Clubs)) % Sides.Clubs;
        JSONReader.GetShippedSide(slot: 0, CONTROLLER.myTeamIndex);
        JSONReader.GetOppTeamList();
        PlayerInfo[] eleven = [.. CONTROLLER.PlayingTeamList[0].PlayerList.OrderBy(_ => luck.Real(0, 1))];
        CONTROLLER.PlayingTeamList[0].PlayerList = eleven;
        for (var place = 0; place < eleven.Length; place++)
        {
            (eleven[place].BatsmanList.batsmanOrder, eleven[place].isCaptain) = (place, place == 0);
        }
    }
}
