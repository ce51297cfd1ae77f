namespace Game;

/// <summary>A click of either player ends a scene on both machines, so that nobody waits for the other one.</summary>
public sealed partial class MP_GameModel
{
    /// <summary>Seconds for which a scene has to run first: nobody ends the next one by a double click, or as the other player ends this one.</summary>
    private const float SecondsToNotice = .5f;

    /// <summary>Scenes that the other player has ended, each after its question. This machine may still have to come to them.</summary>
    private readonly HashSet<(int Question, int Scene)> left = [];

    private (int Action, float Since) scene;

    protected override bool LeaveScene()
    {
        if (action != scene.Action || Clock.Real < scene.Since + SecondsToNotice || !base.LeaveScene())
        {
            return false;
        }
        room.Tell(RoomProperty.leftScene.Is(scene.Action), RoomProperty.question.Is(agreement.Number));
        return true;
    }

    /// <summary>The target goes by itself, on both machines at once.</summary>
    protected override void LeavePage()
    {
        if (action != MatchAction.Target)
        {
            base.LeavePage();
        }
    }

    private void HearLeft(RoomText text)
    {
        left.RemoveWhere(each => each.Question < agreement.Number);
        if (RoomProperty.question.Of(text) - agreement.Number is 0 or 1)
        {
            left.Add((RoomProperty.question.Of(text), RoomProperty.leftScene.Of(text)));
        }
    }

    /// <summary>
    /// A ball ends here a little later: what the other player has left at once would only flash up, and so would a card that
    /// comes just then.
    /// </summary>
    private void LeaveWithOther()
    {
        scene = action == scene.Action ? scene : (action, Clock.Real);
        var isCardComing = BatsmanInfoScript.IsComing || BatsmanRecordScript.IsComing;
        if (Clock.Real >= scene.Since + SecondsToNotice && !isCardComing && left.Remove((agreement.Number, action)))
        {
            base.LeaveScene();
        }
    }
}
