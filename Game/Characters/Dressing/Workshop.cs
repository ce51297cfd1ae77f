namespace Game;

/// <summary>
/// Makes bodies and heads beside play, a few at a time: a whole side at once would take the cores from the picture. While a
/// page covers the ground, nothing else needs them.
/// </summary>
public static class Workshop
{
    private const int Benches = 2, BenchesUnderCover = 4;

    private static readonly TaskScheduler few = Scheduler(Benches), many = Scheduler(BenchesUnderCover);

    public static Task<T> Begin<T>(Func<T> work) =>
        Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.DenyChildAttach, CONTROLLER.isLoadingpage ? many : few);

    private static TaskScheduler Scheduler(int benches) => new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, benches).ConcurrentScheduler;
}
