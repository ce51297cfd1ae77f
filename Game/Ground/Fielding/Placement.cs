namespace Game;

/// <summary>The nine fielders take their places, as their captain wants them.</summary>
public sealed class Placement(FieldOfPlay play)
{
    /// <summary>Metres from the striker: nearer a fielder catches close to the bat.</summary>
    public const float fielderDodgeDistance = 13;

    /// <summary>Power play: only two men may stand in the deep.</summary>
    public static bool fieldRestriction => CONTROLLER.PowerPlay;

    /// <summary>The player's own field, if he has set one; slot 0 stays empty.</summary>
    public Vector3[]? manualFieldPosition;

    /// <summary>Names of the places they stand in; those of close catchers begin with "Custom".</summary>
    public readonly string[] fielderName = new string[FieldOfPlay.noOfFielders + 1];

    /// <summary>Puts fielders 1 to 9 where their side's field has them, idle and watching the striker.</summary>
    public void ResetFielders()
    {
        play.PlaceFielders();
        for (var slot = 1; slot < FieldOfPlay.noOfFielders; slot++)
        {
            var fielder = play.fielderScript[slot];
            fielder.ResetFielderActionVariables();
            fielder.speedValue = 0;
            fielder.UpdateSpeed();
            fielder.PlayAnimation($"Idle{Dice.ForShow.UpTo(1, 4)}");
        }
    }

    /// <summary>The computer chooses another field: attacking early in long matches, defensive after that.</summary>
    public void setAIFieldChange()
    {
        if (CONTROLLER.BattingTeamIndex != CONTROLLER.myTeamIndex || play.GameModelScript.Scorer.IsFieldHeld)
        {
            return;
        }
        var attackingOvers = MatchPlay.IsLongMatch ? Math.Min(CONTROLLER.totalOvers * 3 / 10, 10) : 0;
        CONTROLLER.computerFielderChangeIndex = Sides.BattingClub.currentMatchBalls / 6 < attackingOvers
            ? Dice.UpTo(1, FieldSets.Attacking)
            : Dice.UpTo(FieldSets.Attacking + 1, FieldSets.Count);
    }

    public void PlaceFielders()
    {
        var isPlayers = CONTROLLER.myTeamIndex == CONTROLLER.BowlingTeamIndex;
        var set = play.ChooseField();
        // No page offers a match of fifty overs, so this always holds.
        var fiveDeep = CONTROLLER.ChosenOvers < 50 || CONTROLLER.lastTenOvers;
        var places = Enumerable.Range(1, FieldOfPlay.noOfFielders - 1).Select(slot => isPlayers && manualFieldPosition is { } own
            ? own[slot] * new Vector3(play.IsRightHander ? 1 : -1, 1, 1)
            : AgainstLofts(slot) ?? FieldSets.Place(set, slot, play.currentBatsmanHand, fiveDeep)).ToArray();
        if (!play.PersonFields)
        {
            play.GapAnswer.Close(places, play.currentBatsmanHand);
        }
        for (var slot = 1; slot < FieldOfPlay.noOfFielders; slot++)
        {
            play.fielderTransform[slot].Position = places[slot - 1];
            Face(play.fielderTransform[slot], play.stump1Crease.Position);
        }
        setFielderName();
    }

    /// <summary>The computer's men go where the player's lofts come down, if they may stand so deep.</summary>
    private Vector3? AgainstLofts(int slot) =>
        !play.PersonFields && !fieldRestriction ? play.LoftAnswer.Place(slot, play.currentBatsmanHand) : null;

    /// <summary>Which of the <see cref="FieldSets"/> stands.</summary>
    public int ChooseField() => FieldSets.Allowed(
        CONTROLLER.myTeamIndex == CONTROLLER.BowlingTeamIndex ? CONTROLLER.fielderChangeIndex : CONTROLLER.computerFielderChangeIndex,
        fieldRestriction);

    /// <summary>Names the catchers round the bat; all others are called by their slot.</summary>
    private void setFielderName()
    {
        for (var slot = 1; slot < FieldOfPlay.noOfFielders; slot++)
        {
            var way = play.fielderTransform[slot].Position - play.batsmanTransform.Position;
            fielderName[slot] = GroundPlan.Distance(way, default) < fielderDodgeDistance
                ? CloseCatcher.Name(way, play.currentBatsmanHand) ?? $"Fielder{slot}"
                : $"Fielder{slot}";
        }
    }

    public bool IsCloseCatcher(Fielder fielder) => fielderName[fielder.Slot]?.StartsWith("Custom", StringComparison.Ordinal) == true;

    /// <summary>Turns a figure towards a point.</summary>
    public static void Face(SceneObject figure, Vector3 point)
    {
        var way = point - figure.Position;
        figure.Angles = new Vector3(0, MathF.Atan2(way.X, way.Z) * FieldOfPlay.RAD2DEG, 0);
    }
}
