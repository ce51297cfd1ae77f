using Engine;
using Game;

namespace Tools.Duel;

/// <summary>One of two games in a process. Only what every assembly knows passes between it and the rest.</summary>
public static class TwinWorld
{
    private static Host? host;
    private static Witness? witness;

    public static Func<string[], Action<string>, Func<string?, bool>> Open(bool isHost, int seed, Func<byte[]?> receive, Action<byte[]> send, Func<double> time)
    {
        var room = new MultiplayerManager(new QueueLink(seed, receive, send, time), isHost);
        var played = 0;
        var luck = new Draws(seed);
        return (words, tell) =>
        {
            var lies = isHost ? "" : words.FirstOrDefault(static word => word is "--lies" or "--slips" or "--forgeries") ?? "";
            var liar = new Liar(room, luck, lies);
            if (lies.Length > 0)
            {
                tell(lies);
            }
            (host, witness) = DuelMatch.Begin(room, "", seed * 2000 + played++ * 2 + (isHost ? 0 : 1), words, tell);
            return deed =>
            {
                if (deed == "stuck")
                {
                    // Play stands still, but the line lives.
                    room.Step();
                    return witness.HasEnded;
                }
                host.RunSteps(1);
                liar.Speak();
                if (deed == "leaves")
                {
                    witness.Match.Leave();
                }
                witness.Look();
                return witness.HasEnded;
            };
        };
    }

    /// <param name="isGone">Nobody is there any more to tell how it ended.</param>
    public static void Close(bool isGone)
    {
        if (!isGone)
        {
            witness!.Close();
        }
        host!.Dispose();
    }
}
