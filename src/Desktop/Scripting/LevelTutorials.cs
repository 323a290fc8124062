using Brenvale.Engine;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Ui;

namespace Brenvale.Desktop.Scripting;

/// <summary>Reads what covers a level before a new player can go on: guides, hints and introductions.</summary>
internal sealed class LevelTutorials(App app, LevelHand level)
{
    private const int MostSteps = 100;

    private static UIManager Panels => UIManager.Instance;

    private static bool IsGuided =>
        Panels.IsAnyShown([GameState.GuideForcePanel, GameState.GuideForceOneClickStitchingPanel]);

    private Hand Hand => level.Hand;

    /// <summary>Taps through the guide steps and hints that cover the screen.</summary>
    public void Follow()
    {
        for (var steps = 0; steps < MostSteps && IsGuided; steps++)
        {
            level.Wait(0.25f);
            if (Hand.Sight.CanTouch("myHighLightObj")) Hand.Click("myHighLightObj");
            else if (Hand.Sight.CanTouch("bgMask")) Hand.Click("bgMask");
            else ClickBeside();
        }

        if (Panels.IsOpenPanel(GameState.SecondWorldTutorialPanel)) ReadScoredTutorial();

        // The tip's guide spends a tip, and the screen is covered until the server has answered.
        app.RunUntil(() => !Panels.IsOpenPanel(GameState.Loading), seconds: 60);
    }

    /// <summary>Props introduce themselves over the level, and one-click stitching then shows what it can do.</summary>
    public void CloseIntroductions()
    {
        foreach (var button in (string[])["receiveBtn", "FreeReceiveBtn", "m_okBt"])
        {
            if (!Hand.Sight.CanTouch(button)) continue;
            Hand.Click(button);
            level.Wait(0.3f);
        }
    }

    /// <summary>Ends a hint by a click that hits no control.</summary>
    private void ClickBeside()
    {
        Hand.Press(level.Screen.Header.Left.Rect!.ScreenArea.Centre);
        Hand.Release();
    }

    private void ReadScoredTutorial()
    {
        for (var page = 1; page < SecondWorldTutorialPanel.PageCount; page++)
        {
            Hand.Click("SecondWorldTutorialPanel/RightBtn");
            level.Wait(0.6f);
        }

        Hand.Click("SecondWorldTutorialPanel/CloseBtn");
        level.Wait(0.6f);
    }
}
