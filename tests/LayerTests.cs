using Xunit;

namespace Tests;

/// <summary>Who may use whom inside the game: the layers of docs/architecture.md, held against the compiled code.</summary>
public sealed class LayerTests
{
    /// <summary>The folders of the game. Each may use those of its own row and of the rows below; only those of the first row know nothing of
    /// each other.</summary>
    private static readonly string[][] Layers =
    [
        ["levels", "bonus", "event", "workshop"],
        ["engines"],
        ["runtime/kit"],
        ["runtime/level", "shell"],
        ["framework"],
    ];

    /// <summary>Each new one is a decision, and has its reason in docs/architecture.md.</summary>
    private static readonly string[] Exceptions =
    [
        "SymbolGameBoard uses Level145Controller",
        "UntangledLevel uses Level226Pepe",
        "FinalLucifer uses Level329Controller",
        "Level uses Unit",
        "Level uses TouchReaction",
        "UIManager uses SimpleAnimationController",
        "GameManager uses BonusGameController",
        "Shortcut uses BonusGameController",
        "Shortcut uses BonusStage",
        "MessageManager uses MessageTable",
    ];

    private static readonly Dictionary<Type, string> Folders = CompiledCode.Folders();

    private static readonly List<(Type User, Type Used)> Uses =
        [.. CompiledCode.Uses().Where(use => Folders.ContainsKey(use.User) && Folders.ContainsKey(use.Used))];

    [Fact]
    public void Nobody_uses_a_higher_layer()
    {
        Dictionary<string, string> found = Uses.Where(use => !MayUse(Folders[use.User], Folders[use.Used])).ToDictionary(
            use => $"{use.User.Name} uses {use.Used.Name}", use => $"{Folders[use.User]} may not use {Folders[use.Used]}");
        ExpectNone(
        [
            .. found.Keys.Except(Exceptions).Select(use => $"{use}, but {found[use]}"),
            .. Exceptions.Except(found.Keys).Select(use => $"No longer true, so no exception: {use}"),
        ]);
    }

    [Fact]
    public void What_three_levels_use_belongs_to_none_of_them() => ExpectNone(Uses
        .Where(use => Folders[use.Used].StartsWith("levels/") && Folders[use.User] != Folders[use.Used])
        .GroupBy(use => use.Used, use => Folders[use.User]).Where(users => users.Distinct().Count() > 1)
        .Select(users => $"{users.Key.Name} lies in {Folders[users.Key]}, but {string.Join(" and ", users.Distinct())} use it too"));

    private static void ExpectNone(IEnumerable<string> faults) => Assert.True(!faults.Any(), string.Join('\n', faults));

    private static bool MayUse(string user, string used)
    {
        (int own, int other) = (LayerOf(user), LayerOf(used));
        return own < other || (own == other && (own > 0 || user.Split('/')[0] == used.Split('/')[0]));
    }

    private static int LayerOf(string folder) => Array.FindIndex(Layers, row => row.Any(top => $"{folder}/".StartsWith($"{top}/")));
}
