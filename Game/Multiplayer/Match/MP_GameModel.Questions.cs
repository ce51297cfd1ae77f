namespace Game;

/// <summary>How a player is asked: he sees the page, the other one looks on, and at the end of his time the game decides.</summary>
public sealed partial class MP_GameModel
{
    private const int SecondsToCall = 11, SecondsToChoose = 12, SecondsToPick = 13;

    private void Ask<T>(
        RoomProperty<T> topic, bool isMine, int seconds, Action show, Action watch, Action silence, Predicate<T> fits, Action<T> take, Action<int>? look = null) =>
        agreement.Ask(new Question(topic, HowItStands, isMine)
        {
            Open = () =>
            {
                presence.Begin();
                if (isMine)
                {
                    show();
                    Limit.Count(seconds, silence);
                }
                else
                {
                    watch();
                }
            },
            Fits = text => fits(topic.Of(text)),
            Look = look ?? (static _ => { }),
            Take = text =>
            {
                Limit.Stop();
                take(topic.Of(text));
            },
        });

    private void Ask<T>(RoomProperty<T> topic, bool isMine, ChoicePage page, string whom, Action show, Action silence, Predicate<T> fits, Action<T> take) => Ask(
        topic, isMine, SecondsToPick, show, () => page.Watch($"Your opponent chooses his {whom}"), silence, fits,
        value =>
        {
            page.HideMe();
            take(value);
        },
        page.Look);
}
