namespace Platform.Resources;

/// <summary>Work beside the frames that uses fonts, pictures or the cipher. Their libraries are torn down when the program ends, and
/// crash it if they are still in use then.</summary>
public sealed class Chores
{
    private readonly HashSet<Task> running = [];
    private volatile bool isOver;

    /// <summary>Whether the program is ending: long work stops at its next chance.</summary>
    public bool IsOver => isOver;

    public Task Run(Action work) => Start(new Task(work));

    public Task<T> Run<T>(Func<T> work) => Start(new Task<T>(work));

    /// <summary>The same on a thread of its own, which gives way to the game.</summary>
    public void RunGently(Action work) => Start(new Task(
        () =>
        {
            Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
            work();
        },
        TaskCreationOptions.LongRunning));

    /// <summary>Waits for all of them, also for those that they begin meanwhile. Their failures are for whoever has begun them.</summary>
    public void Finish()
    {
        isOver = true;
        while (Next() is { } task)
        {
            Task.WaitAny(task);
        }
    }

    private Task? Next()
    {
        lock (running)
        {
            return running.FirstOrDefault(task => !task.IsCompleted);
        }
    }

    private TTask Start<TTask>(TTask task)
        where TTask : Task
    {
        lock (running)
        {
            running.Add(task);
        }

        task.ContinueWith(
            done =>
            {
                lock (running)
                {
                    running.Remove(done);
                }
            },
            TaskScheduler.Default);
        task.Start(TaskScheduler.Default);
        return task;
    }
}
