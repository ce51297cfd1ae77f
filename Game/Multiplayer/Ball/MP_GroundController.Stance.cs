namespace Game;

/// <summary>How the bowling player's men stand before his bowler sets off: the other player sees each change at once.</summary>
public sealed partial class MP_GroundController
{
    private (string Side, int Field)? stanceTold;

    /// <summary>As for the ball before, until he changes it.</summary>
    protected override string ChooseBowlerSide() => bowlerSide;

    /// <summary>Where the last innings ended; a match begins from the right.</summary>
    protected override string ChooseFirstSide() => bowlerSide;

    /// <summary>Nobody but the other player changes his field.</summary>
    public override void setAIFieldChange()
    {
    }

    private void TellStance()
    {
        var (side, field) = (bowlerSide, ChooseField());
        if (room.Agreement.Topic == RoomProperty.bowlingSpeed && stanceTold != (side, field))
        {
            stanceTold = (side, field);
            room.Tell(RoomProperty.SetBowlerSide.Is(side), RoomProperty.fieldIndex.Is(field), RoomProperty.question.Is(told.Number));
        }
    }

    private void HearStance(RoomText text)
    {
        if (told is { Decides: true, IsLive: false } && RoomProperty.question.Of(text) == told.Number)
        {
            Stand(RoomProperty.SetBowlerSide.Of(text), RoomProperty.fieldIndex.Of(text));
        }
    }

    private void Stand(string side, int field)
    {
        if (field != CONTROLLER.computerFielderChangeIndex)
        {
            CONTROLLER.computerFielderChangeIndex = field;
            Placement.ResetFielders();
        }
        if (side != bowlerSide)
        {
            Bowling.RestartBowlerSide(side);
        }
    }
}
