/*
 * Clicks objects by name and compares the message of the exception with the obstacle that was set
 * up.
 */
using Brenvale.Engine.Tests.Ui;

namespace Brenvale.Engine.Tests.Input;

public sealed class HandTests
{
    [Fact]
    public void TheHandSaysWhyItCannotTouch()
    {
        using var stage = new Stage();
        var dialog = stage.Add<Image>("Dialog", width: 300, height: 300);
        var button = stage.Add<Image>("YesBtn", below: dialog.Owner);
        stage.Add<Image>("FarBtn", 2000);

        Assert.Equal("There is no NoBtn.", Try("NoBtn"));
        Assert.Contains("Canvas/FarBtn is out of sight", Try("FarBtn"));
        Assert.Null(Try("Dialog/YesBtn"));
        dialog.Owner.SetActive(false);
        Assert.Equal("Canvas/Dialog/YesBtn is not active: Dialog is switched off.", Try("YesBtn"));
        dialog.Owner.SetActive(true);
        // The pointer now passes through the button and meets the dialog behind it.
        button.TakesHits = false;
        Assert.Equal("Canvas/Dialog/YesBtn is covered by Canvas/Dialog.", Try("YesBtn"));

        // Null means that the click went through, as Record.Exception returns null when nothing is
        // thrown.
        string? Try(string name) => Record.Exception(() => stage.Hand.Click(name))?.Message;
    }
}
