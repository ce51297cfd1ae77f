namespace Game;

/// <summary>How a player is asked: he sees the page, the other one looks on, and at the end of his time the game decides.</summary>
public sealed partial class MP_GameModel
{
    /// <summary>For which both see what was decided, at least.</summary>
    private const double SecondsToSee = .5;

    /// <summary>What follows a decision, and when: as soon as both machines know it.</summary>
    private (Action Take, double At)? decided;

    private void Ask<T>(
        RoomProperty<T> topic, bool isMine, int seconds, MatchPage page, Action silence, Predicate<T> fits, Action<T> take, double secondsToSee = SecondsToSee)
    {
        if (IsBrokenOff)
        {
            return;
        }
        var decision = (IDecisionPage<T>)page;
        agreement.Ask(new Question(topic, HowItStands, isMine)
        {
            Open = () =>
            {
                presence.Begin();
                decision.Ask(isMine);
                if (isMine)
                {
                    Limit.Count(seconds, silence);
                }
            },
            Fits = text => fits(topic.Of(text)),
            Look = decision.Look,
            Take = text =>
            {
                Limit.Stop();
                var answer = topic.Of(text);
                decision.Settle(answer);
                decided = (() =>
                {
                    page.HideMe();
                    take(answer);
                }, room.Link.Now + secondsToSee);
            },
        });
    }

    private void GoOnAsDecided()
    {
        if (decided is var (take, at) && room.Link.Now >= at && room.Link.IsConfirmed)
        {
            decided = null;
            take();
        }
    }
}
