/*
 * Lets the player pick the first or second world and keeps both buttons up to date. OnStart
 * subscribes to the red dot and language signals, draws both buttons once, and only then points
 * the guide at one of them. FromGuideType must therefore be set before the start, as a later value
 * is not looked at again. The guide hands get the same callbacks as the buttons, so following a
 * guide and tapping lead through the same steps.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Home;

/// <summary>The main tab: the choice between the first and the second world.</summary>
public sealed class WorldChoicePanel : Component
{
    public PlaceButton FirstWorldBtn = null!;
    public PlaceButton SecondWorldBtn = null!;

    /// <summary>The guide that the opener hands over, set before the screen starts.</summary>
    public GuideIdType FromGuideType;

    private static UIManager Ui => UIManager.Instance;

    private static SecondWorldManager SecondWorld => SecondWorldManager.Instance;

    public void SetFromGuideIdType(GuideIdType type) => FromGuideType = type;

    public void OnFirstWorldBtnCallBack()
    {
        // Runs on every way into the first world, also when another guide or none led here.
        GuideHelper.Instance.MarkKnown(GuideIdType.PageBack1);
        Ui.HideUI(GameState.WorldChoicePanel);
        Ui.ShowUI(GameState.MainUI);
    }

    public void OnSecondWorldBtnCallBack()
    {
        // The lock is asked for at the tap instead of taken from the last drawing; while it holds,
        // a toast appears and this panel stays open.
        if (!SecondWorld.GetSecondWorldIsUnlock())
        {
            HomeUi.Toast(TextId.SecondWorldLocked);
            return;
        }

        Ui.HideUI(GameState.WorldChoicePanel);
        Ui.ShowUIWithInputData(GameState.SecondWorldPanel);
    }

    public void OnClickSearchBtHandler() => Ui.ShowUI(GameState.SearchLevelPanel, UIGroup.SECOND);

    protected override void OnStart()
    {
        // Without a GameManager the dot is still set once below, but does not follow later
        // changes.
        if (GameManager.Instance is var game && game != null) this.Listen(game.UpdateMainRedDot, RefreshRedDotVisible);
        this.Listen(LanguageManager.LanguageChanged, ShowWorlds);
        ShowWorlds();
        RefreshRedDotVisible();
        ShowGuide();
    }

    private void ShowWorlds()
    {
        var cities = PlayerDataManager.Instance.CityLockState_map;
        // A true value counts as visited, whatever the map's name suggests: 3 true values among 10
        // cities give the text 3 and 10.
        FirstWorldBtn.Show(isLocked: false, Texts.Get(TextId.CitiesVisited, cities.Count(city => city.Value), cities.Count));
        ShowSecondWorld();
    }

    /// <summary>It counts as new until the player has won a star there.</summary>
    private void ShowSecondWorld()
    {
        var player = PlayerDataManager.Instance;
        if (!SecondWorld.GetSecondWorldIsUnlock())
        {
            var needed = GuideHelper.Instance.GetUnlockNeedNum(FunctionIdType.SecondWorld);
            SecondWorldBtn.Show(isLocked: true, Texts.Labelled(TextId.KitModels, $"{player.GetFirstWorldLevelFinishCount()}/{needed}"));
            return;
        }

        // Adds up the stars of all second world cities, so a single star in any of them takes the
        // mark for new away.
        var stars = player.SecondCityDataDic.Keys.Sum(city => SecondWorld.GetCityGetStarNum((int)city));
        SecondWorldBtn.Show(isLocked: false, Texts.Get(TextId.SecondWorldStars, stars));
        SecondWorldBtn.New.SetActive(stars == 0);
    }

    private void RefreshRedDotVisible() => SecondWorldBtn.RedDot.Owner.SetActive(SecondWorld.IsHaveGiftReward(-1));

    private void ShowGuide()
    {
        switch (FromGuideType)
        {
            case GuideIdType.PageBack1:
                HomeGuide.Point(FromGuideType, 1, FirstWorldBtn.Owner, OnFirstWorldBtnCallBack);
                break;
            case GuideIdType.PageBack2:
                HomeGuide.Point(FromGuideType, 1, SecondWorldBtn.Owner, OnSecondWorldBtnCallBack);
                break;
            case GuideIdType.KitBackPath:
                HomeGuide.Point(FromGuideType, 2, FirstWorldBtn.Owner, OnFirstWorldBtnCallBack, message: Texts.Get(TextId.GuideGoBack));
                break;
            // Reached only when the opener handed over no guide; a handed one takes precedence
            // over the guide helper's choice.
            case GuideIdType.None
                when GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.WorldChoiceUI) == GuideIdType.SecondWorldOpen:
                var target = SecondWorldBtn.Owner;
                SecondWorld.ShowSecondWorldGuideDialog(2, HomeGuide.HandAt(target), false, target, OnSecondWorldBtnCallBack);
                break;
        }
    }
}
