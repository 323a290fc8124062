/*
 * Checks the two guards on typed text: the check that AcceptOneWord installs on a field, which
 * returns the letter or the null character, and TextInput.Cut, which shortens a whole text.
 */
using Brenvale.Engine;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Profile;

/// <summary>What can be typed as a name or code.</summary>
public sealed class TextInputTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData('é', true)]
    [InlineData('字', true)]
    [InlineData(' ', false)]
    [InlineData('\u0007', false)]
    [InlineData('✈', false)]
    [InlineData('\uD83D', false)]
    public void OnlyLettersThatEveryFontHasAreTaken(char letter, bool isTaken)
    {
        var field = new SceneObject("Field").Add<InputField>();
        field.AcceptOneWord(16);
        Assert.Equal(isTaken ? letter : '\0', field.Check!("", 0, letter));
    }

    /// <summary>
    /// A character such as 字 counts as two: two take 4 of 5, and a third would need 6.
    /// </summary>
    [Theory]
    [InlineData("Ada", 3, "Ada")]
    [InlineData("Ada", 2, "Ad")]
    [InlineData("字字字", 5, "字字")]
    public void ATextIsCutBeforeItGetsTooLong(string text, int limit, string shown) => Assert.Equal(shown, TextInput.Cut(text, limit));
}
