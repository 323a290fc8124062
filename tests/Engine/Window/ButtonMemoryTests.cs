namespace Brenvale.Engine.Tests.Window;

public sealed class ButtonMemoryTests
{
    /// <summary>
    /// One letter for each look at the button: down, up, reported while it is still up, or both down and reported; a bar asks for a
    /// frame's answer.
    /// </summary>
    [Theory]
    [InlineData("ud|d|u|u|", "xx..", "held for two frames")]
    [InlineData("udu|u|u|", "x..", "pressed and released between two frames")]
    [InlineData("ur|u|u|u|", ".x..", "over before anybody looked")]
    [InlineData("urd|d|u|", "xx.", "reported before it was seen")]
    [InlineData("uruu|d|d|u|", "xxx.", "held back by a window manager")]
    [InlineData("uduudu|u|u|u|", "x.x.", "two short clicks between two frames")]
    [InlineData("urub|u|u|u|", "x.x.", "a second click after one that was over before anybody looked")]
    public void EveryPressCountsOnce(string looks, string answers, string story)
    {
        var button = new ButtonLatch();
        var heard = "";
        foreach (var look in looks)
        {
            if (look == '|') heard += button.Take() ? 'x' : '.';
            else button.See(look is 'd' or 'b', look is 'r' or 'b');
        }

        Assert.True(answers == heard, $"{story}: expected {answers}, got {heard}");
    }
}
