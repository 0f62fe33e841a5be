namespace Tests;

internal static class Garbage
{
    /// <summary>The fewest bytes that so many repetitions leave in any of several rounds. What a step leaves, it leaves in every round;
    /// the compiler and the collector, which other tests set off at any time, charge this thread in only some of them.</summary>
    public static long Of(Action step, int times) => Enumerable.Range(0, 6).Min(_ =>
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < times; i++)
        {
            step();
        }

        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
