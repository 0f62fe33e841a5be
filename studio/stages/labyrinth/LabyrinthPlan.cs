namespace Studio;

/// <summary>What a stage of the labyrinth is to be. Each new thing is taught by a small drawn stage; from there the difficulty climbs to a
/// peak before the next one.</summary>
internal abstract record LabyrinthPlan
{
    public static readonly LabyrinthPlan[] All =
    [
        // 1: gems, and the floor that crumbles
        new Drawn("G.g ##. K.g"),
        new Drawn("g.g .#. KG."),
        new Generated(3, 4, "KGgg", 1.5),
        new Generated(4, 4, "KGgg", 3),
        new Generated(4, 5, "KGggg", 4.2),
        new Generated(5, 5, "KGggg", 6),

        // 7: sword and enemy
        new Drawn("#G# #E# ... s#. .K."),
        new Generated(4, 4, "KGsE", 2.5),
        new Generated(4, 4, "KGsEg", 4),
        new Generated(5, 5, "KGsEg", 5.5),
        new Generated(4, 4, "KGssEE", 3.5),
        new Generated(4, 5, "KGssEE", 5.5),
        new Generated(5, 5, "KGssEEg", 7),
        new Generated(5, 5, "KGsssEEE", 8),

        // 15: arrows
        new Drawn("g<g .G. .K."),
        new Generated(4, 4, "KG>gg", 3),
        new Generated(5, 5, "KG>>gg", 4.5),
        new Generated(5, 5, "KG>>>>gg", 5.5),
        new Generated(4, 5, "KG>sEg", 4.5),
        new Generated(5, 5, "KG>>sEg", 7),
        new Generated(5, 6, "KG>>>ssEE", 8.3),

        // 22: iron
        new Drawn("#G# g+g #K#"),
        new Generated(4, 4, "KG+gg", 3),
        new Generated(5, 4, "KG++gg", 4.5),
        new Generated(4, 4, "KG+sEg", 5.3),
        new Generated(5, 5, "KG+>>gg", 6.3),
        new Generated(5, 5, "KG++sEg", 7.7),
        new Generated(5, 5, "KG++>ssEE", 9),

        // 29: keys, and from 32 the chest
        new Drawn("#L# ... j#k .K."),
        new Generated(4, 5, "KLksE", 3.5),
        new Generated(5, 5, "KLkjssEE", 6),
        new Drawn(".C. j#. K.E ##G"),
        new Generated(5, 5, "KGjCEg", 6),
        new Generated(5, 5, "KLkjCE>", 7.5),
        new Generated(5, 6, "KGjCsEE+", 10),

        // 36: two hearts, and from 40 three
        new Drawn("s.s .2. KG."),
        new Generated(5, 5, "KGss2g", 6.5),
        new Generated(5, 5, "KGsjC2", 8.5),
        new Generated(5, 6, "KGsss2E>", 11),
        new Drawn("#G# #3# s+s #s# #K#"),
        new Generated(5, 5, "KGsss3", 9),
        new Generated(6, 6, "KGsss3+gg", 13),

        // 43: warps
        new Drawn("g.#.G .w#w. K.#.g"),
        new Generated(5, 4, "KGwwgg", 4.5),
        new Generated(5, 5, "KGwwsEg", 7),
        new Generated(5, 5, "KGwwxxgg", 8.5),
        new Generated(5, 5, "KLkwwsE>", 7),
        new Generated(5, 6, "KGwwss2>g", 11.5),
        new Generated(6, 6, "KGwwxxssEEg", 14),

        // 50: Pepe, and from 53 a second colour
        new Drawn("g.G.g .###. K###P"),
        new Generated(5, 4, "KPGgg", 5),
        new Generated(5, 5, "KPGsEg", 8),
        new Drawn("h.G .## K#P ##. H.g"),
        new Generated(5, 5, "KPGHgh", 7.5),
        new Generated(5, 5, "KPGHghww", 10),

        // 56: switch and trap
        new Drawn(".G. g#g o#T .#. K#P"),
        new Generated(4, 4, "KPGoTg", 5),
        new Generated(5, 4, "KPGoTgg", 7.5),
        new Generated(5, 5, "KPGoTsE", 10),
        new Generated(5, 4, "KPGoTpUg", 8.5),
        new Generated(5, 5, "KPGoTjCE", 13),
        new Generated(5, 6, "KPGoTss2g", 16),

        // 63: everything
        new Generated(6, 6, "KG>>wwsEgg", 12),
        new Generated(6, 6, "KG+jCs2>g", 14),
        new Generated(6, 6, "KPGHghww", 15, Take: 1),
        new Generated(6, 7, "KGsss3>>wwg", 17),
        new Generated(7, 6, "KG+>>wwxxgggg", 13.5),
        new Generated(6, 6, "KPGoTwwssEE", 18),
        new Generated(7, 7, "KGwwjCss2E+>gg", 19),
        new Generated(6, 7, "KPGjCss3oTg", 20.5, Take: 4),
    ];

    /// <param name="Rows">A <see cref="LabyrinthSketch"/>.</param>
    internal sealed record Drawn(string Rows) : LabyrinthPlan;

    /// <param name="Columns">Seven at most.</param>
    /// <param name="Rows">Seven at most, or the board reaches the buttons.</param>
    /// <param name="Things">Their letters. Gems come and go as they are needed, and arrows are turned.</param>
    /// <param name="Bits">How hard it is to be, give or take a half.</param>
    /// <param name="Take">Counts up until the board pleases the eye.</param>
    internal sealed record Generated(int Columns, int Rows, string Things, double Bits, int Take = 0) : LabyrinthPlan;
}
