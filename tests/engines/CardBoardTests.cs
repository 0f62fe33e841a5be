/*
 * Tests a board on which cards are dragged from a strip to places in a picture. The scene is
 * written as markup with two places and two cards; Stage plays the fingers, and PlacesOf tells
 * where the cards came to rest. The level is won when both cards lie on the place that bears their
 * own unit id.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class CardBoardTests
{
    /// <summary>The two places are so near that a card on one overlaps the other.</summary>
    private const string Board = """
        <object name="Board">
          <Level136Controller ListTransform="#Strip" ContainerTransform="#Placed" director="#End" ArrowL="#L" ArrowR="#R" fade="#Fade"/>
          <object name="Picture">
            <object name="Swing" at="0 5">
              <Level136TargetPos myUnitId="Pepe" target="#Mark"/><BoxCollider size="2 3" offset="0 1.5"/>
              <object name="Mark"><SpriteRenderer/></object>
            </object>
            <object name="Bed" at="2 5">
              <Level136TargetPos myUnitId="Lich" target="#Mark"/><BoxCollider size="2 3" offset="0 1.5"/>
              <object name="Mark"><SpriteRenderer/></object>
            </object>
            <object name="Placed"/>
          </object>
          <object name="Strip">
            <SlidingUnit/>
            <object name="Pepe" at="-4 -9"><Level136Unit unitId="Pepe" interaction="Drag"/><BoxCollider size="2 3" offset="0 1.5"/></object>
            <object name="Lich" at="4 -9"><Level136Unit unitId="Lich" interaction="Drag"/><BoxCollider size="2 3" offset="0 1.5"/></object>
          </object>
          <object name="End" hidden="true"><Timeline enabled="false"><key at="0.1"/></Timeline></object>
          <object name="L"><BoxCollider size="1 1"/></object>
          <object name="R"><BoxCollider size="1 1"/></object>
          <object name="Fade"><FadeCanvas fade="#Cloth"/><object name="Cloth"><CanvasGroup/></object></object>
        </object>
        """;

    /// <summary>
    /// The press at -4 -8 lies inside Pepe's box, which reaches from his foot at -9 up to -6. The
    /// end at x 0.5 is nearer to the swing at 0 than to the bed at 2.
    /// </summary>
    private const string PepeToSwing = "1 down -4 -8, 1 to 0.5 6, 1 up";
    private const string LichToSwing = "1 down 4 -8, 1 to 0.5 6, 1 up";

    /// <summary>
    /// A wrong card stays where it is put: Pepe on Lich's bed rests at 2 5 and the level stays
    /// open. Under Lich the swing sags from 5 to 2, so the next press looks for him at 0 3.
    /// </summary>
    [Theory]
    [InlineData("1 down -4 -8, 1 to -4 0, 1 up", "Pepe -4 -9, Lich 4 -9 open")]
    [InlineData("1 down -4 -8, 1 to 1.5 6, 1 up", "Pepe 2 5, Lich 4 -9 open")] // the nearer place, right or wrong
    [InlineData(LichToSwing + ", " + PepeToSwing, "Pepe 2 5, Lich 0 2 open")] // the swing sags, and is taken
    [InlineData(LichToSwing + ", 1 down 0 3, 1 to 2 6, 1 up, " + PepeToSwing, "Pepe 0 5, Lich 2 5 won")]
    [InlineData(PepeToSwing + ", " + LichToSwing, "Pepe 0 5, Lich 2 5 won")]
    public void A_card_takes_the_nearest_free_place(string fingers, string expected)
    {
        using Stage stage = new(Board);
        // The long wait at the end gives the cards time to come to rest before their places are
        // read.
        stage.Play($"wait 1, {fingers}, wait 200");

        Assert.Equal(expected, $"{stage.PlacesOf("Pepe", "Lich")} {(stage.Level.IsComplete ? "won" : "open")}");
    }

    [Fact]
    public void A_pause_sends_the_held_card_back_to_the_strip()
    {
        using Stage stage = new(Board);
        stage.Play("wait 1, 1 down -4 -8, 1 to 0.5 6");
        stage.Level.Pause();

        // The finger was not lifted and no time is played after the pause, so the pause itself has
        // to bring the card home.
        Assert.Equal("Pepe -4 -9", stage.PlacesOf("Pepe"));
    }
}
