namespace Game;

/// <summary>
/// Makes bodies and heads beside play, one at a time: without a graphics card a picture needs all other cores, and takes half as
/// long again if two are busy. While a page covers the ground, nothing else needs them.
/// </summary>
public static class Workshop
{
    private const int BenchesUnderCover = 4;

    private static readonly QuietThreads threads = new(BenchesUnderCover);
    private static readonly TaskScheduler one = Scheduler(1), many = Scheduler(BenchesUnderCover);

    public static Task<T> Begin<T>(Func<T> work) =>
        Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.DenyChildAttach, CONTROLLER.isLoadingpage ? many : one);

    private static TaskScheduler Scheduler(int benches) => new ConcurrentExclusiveSchedulerPair(threads, benches, maxItemsPerTask: 1).ConcurrentScheduler;
}
