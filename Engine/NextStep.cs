using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings work of other threads, such as a message from the network, into the game's next step.</summary>
public static class NextStep
{
    private static readonly ConcurrentQueue<Action> waiting = new();

    public static void Do(Action work) => waiting.Enqueue(work);

    internal static void Clear() => waiting.Clear();

    internal static void Take()
    {
        for (var count = waiting.Count; count > 0 && waiting.TryDequeue(out var work); count--)
        {
            Log.Guard(work);
        }
    }
}
