using Platform.Resources;
using Xunit;

namespace Tests;

public sealed class ChoresTests
{
    /// <summary>The first one goes on until the end has come, then begins another one and fails.</summary>
    [Fact]
    public void The_end_waits_for_all_work_that_was_begun()
    {
        Chores chores = new();
        Task? second = null;
        chores.RunGently(() =>
        {
            SpinWait.SpinUntil(() => chores.IsOver);
            second = chores.Run(() => Thread.Sleep(20));
            throw new FormatException();
        });
        chores.Finish();
        Assert.True(second?.IsCompletedSuccessfully);
    }
}
