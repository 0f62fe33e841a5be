using Xunit;

namespace Tests;

public class Level51Tests
{
    /// <summary>The goal is two screens up, and the cloud is out of the way.</summary>
    private const string Tower = """
        <object name="Tall">
          <Level51Controller isScreenDetect="true" mage="#Mage" cloud="#Cloud" scrollRange="-25 0" WallL="#Wall" WallR="#Wall"/>
          <object name="Wall" scale="2"><SpriteRenderer/></object>
          <object name="Ground" at="0 -10"><BoxCollider size="20 2"/></object>
          <object name="Goal" at="0 30"><BoxCollider size="4 4" trigger="true"/></object>
          <object name="Cloud" sprite="Doll" at="-5 5"><MultiTouchDraggingUnit/><BoxCollider trigger="true"/></object>
          <object name="Mage" sprite="Doll" at="0 -8">
            <Level51Mage goalCol="#Goal" cloud="#Cloud" gauge="#Bar" gaugeGradient="0 #FF0000, 1 #00FF00"/>
            <Body/><BoxCollider/>
            <object name="Meter"><Canvas world="true"/><object name="Bar"><Image/></object></object>
          </object>
        </object>
        """;

    [Theory]
    [InlineData("1 down 0 -8, 1 to 0 9, 2 down 5 11, 2 to 5 -10, wait 3", true)]
    [InlineData("1 down 0 -8, 1 to 0 9, wait 130, 2 down 5 11, 2 to 5 -10, wait 3", false)] // his strength is gone
    [InlineData("1 down 0 -8, 1 to 0 9, wait 100, 1 up, 1 down 0 9, wait 100, 2 down 5 11, 2 to 5 -10, wait 3", true)] // a new grip fills the gauge
    [InlineData("1 down 0 -8, 1 to 0 11.5, 2 down -5 5, 2 to -5 -12, wait 3", false)] // a finger on the cloud does not scroll
    public void Two_quick_fingers_bring_the_mage_up_without_the_cloud(string fingers, bool isWon)
    {
        using Stage stage = new(Tower);
        stage.Play(fingers);
        Assert.Equal(isWon, stage.Level.IsComplete);
    }
}
