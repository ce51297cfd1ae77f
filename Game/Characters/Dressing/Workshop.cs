namespace Game;

/// <summary>
/// Makes bodies and heads beside play, a few at a time: a whole side at once would take the cores from the picture, and
/// each needs room of its own meanwhile.
/// </summary>
public static class Workshop
{
    private const int Benches = 2;

    private static readonly TaskScheduler scheduler = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Benches).ConcurrentScheduler;

    public static Task<T> Begin<T>(Func<T> work) =>
        Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.DenyChildAttach, scheduler);
}
