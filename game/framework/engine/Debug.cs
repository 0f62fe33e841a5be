/*
 * Takes the log calls of the game and does nothing with them. The class stands in the global
 * namespace, so the plain name Debug means this one even where the top of a file imports
 * System.Diagnostics. The methods return nothing, as Conditional demands, and their bodies are
 * empty.
 */
using System.Diagnostics;

#pragma warning disable CA1050 // it is at hand everywhere

/// <summary>The log of the game. It is switched off: the compiler leaves out every call, with all that is written in its brackets.</summary>
public static class Debug
{
    /// <summary>
    /// The symbol counts where the caller is compiled, not here. Defining it brings the calls and
    /// the work of their arguments back, but still no output.
    /// </summary>
    private const string Switch = "GAME_LOG";

    public static bool isDebugBuild => false;

    [Conditional(Switch)]
    public static void Assert(bool condition, params object?[] message)
    {
    }

    [Conditional(Switch)]
    public static void AssertFormat(bool condition, params object?[] message)
    {
    }

    [Conditional(Switch)]
    public static void Break()
    {
    }

    [Conditional(Switch)]
    public static void ClearDeveloperConsole()
    {
    }

    [Conditional(Switch)]
    public static void DebugBreak()
    {
    }

    [Conditional(Switch)]
    public static void DrawLine(Vector3 start, Vector3 end, params object[] look)
    {
    }

    [Conditional(Switch)]
    public static void DrawRay(Vector3 start, Vector3 dir, params object[] look)
    {
    }

    [Conditional(Switch)]
    public static void Log(params object?[] message)
    {
    }

    [Conditional(Switch)]
    public static void LogAssertion(params object?[] message)
    {
    }

    [Conditional(Switch)]
    public static void LogError(params object?[] message)
    {
    }

    [Conditional(Switch)]
    public static void LogException(params object?[] message)
    {
    }

    [Conditional(Switch)]
    public static void LogWarning(params object?[] message)
    {
    }

    [Conditional(Switch)]
    public static void LogFormat(params object?[] message)
    {
    }

    [Conditional(Switch)]
    public static void LogAssertionFormat(params object?[] message)
    {
    }

    [Conditional(Switch)]
    public static void LogErrorFormat(params object?[] message)
    {
    }

    [Conditional(Switch)]
    public static void LogWarningFormat(params object?[] message)
    {
    }
}
