using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Does long work on threads of its own, which give way to play: the system lets them have only what nothing else needs.</summary>
public sealed partial class QuietThreads : TaskScheduler
{
    /// <summary>Of 19 steps down from the usual urgency. The last ones might never come to an end on a busy machine.</summary>
    private const int StepsDown = 10;

    private readonly BlockingCollection<Task> due = [];

    public QuietThreads(int count)
    {
        MaximumConcurrencyLevel = count;
        for (var number = 0; number < count; number++)
        {
            new Thread(Work) { IsBackground = true, Name = "Workshop", Priority = ThreadPriority.BelowNormal }.Start();
        }
    }

    public override int MaximumConcurrencyLevel { get; }

    /// <summary>Play itself waits for them: what they begin from now on gives way to nothing.</summary>
    public static bool AreAwaited { get; set; }

    protected override void QueueTask(Task task)
    {
        if (AreAwaited)
        {
            ThreadPool.UnsafeQueueUserWorkItem(_ => TryExecuteTask(task), null);
        }
        else
        {
            due.Add(task);
        }
    }

    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => false;

    protected override IEnumerable<Task> GetScheduledTasks() => due;

    private void Work()
    {
        if (OperatingSystem.IsLinux())
        {
            // On Linux a thread's own priority changes nothing.
            _ = setpriority(0, 0, StepsDown);
        }
        foreach (var task in due.GetConsumingEnumerable())
        {
            TryExecuteTask(task);
        }
    }

    [LibraryImport("libc")]
    private static partial int setpriority(int kind, int thread, int steps);
}
