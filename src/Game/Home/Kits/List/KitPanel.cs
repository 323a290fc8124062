/*
 * Shows a category as one scrolling list and opens it at a wanted place. Init stores the category,
 * OnStart refreshes the themes and builds the rows in steps, and ShowRows hands them to the list
 * and sets its position. A caller can put a wanted kit, level or offset on the panel once it is
 * open; ShowRows reads them, the offset before the level and the level before the kit.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Home;

/// <summary>The shelves of one category: its kits, then its single levels. The panel's input is the category.</summary>
public sealed class KitPanel : DataPanelBase, IShowsLevels, IReopens
{
    private const int MostRowsAboveShelf = 2;

    public Text KitTitleText = null!;
    public RecyclingList ScrollHorizontal = null!;
    public SceneObject BackGuideObj = null!;

    /// <summary>Decorates the wall below a short list.</summary>
    public SceneObject Shelf = null!;

    private KitClassification kitClassification;
    /// <summary>
    /// Null until ShowRows has run; GoToLevel tells by it whether the list can be scrolled yet.
    /// </summary>
    private KitListRows? rows;
    private Kit wantedKit;
    private PuzzleName wantedLevel;
    private float? wantedOffset;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    Func<bool> IReopens.Reopener
    {
        get
        {
            // Taken when the property is read, so the returned function needs nothing from this
            // panel, which may be closed by then.
            var (category, offset) = (kitClassification, ScrollHorizontal.Offset);
            return () =>
            {
                var panel = UIManager.Instance.ShowUIWithInputData(GameState.KitUI, UIGroup.FIRST, category);
                panel?.Get<KitPanel>()?.wantedOffset = offset;
                return panel != null;
            };
        }
    }

    /// <summary>Opens the list that holds a kit above the categories.</summary>
    public static void ShowWith(Kit kit)
    {
        HomeUi.Close(GameState.StorePanel, GameState.ArenaPanel);
        KitCategoryPanel.FindOrOpen();
        // A kit without a record leads to World_Interest.
        var category = Player.GetKitDataById(kit)?.Classification ?? KitClassification.World_Interest;
        UIManager.Instance.ShowUIWithInputData(GameState.KitUI, UIGroup.FIRST, category)?.Get<KitPanel>()?.wantedKit = kit;
    }

    public override void Init(object? data)
    {
        if (data is KitClassification category) kitClassification = category;
    }

    public override void Reset()
    {
    }

    public void GoToLevel(PuzzleName level)
    {
        wantedLevel = level;
        // Before the rows exist the level is only remembered, and ShowRows centres it later.
        if (rows is not null) Centre(rows.IndexOf(level));
    }

    public void OnBackBtnClickCallback()
    {
        UIManager.Instance.HideUI(GameState.KitUI);
        KitCategoryPanel.FindOrOpen();
    }

    protected override void OnStart()
    {
        Player.OnSceneManagerLoadFinish("main");
        RankListTop1DataManager.Instance.RequestActRankListTop1ReqData();
        // Comes before the query for themes, so that heading and rows are made from refreshed
        // data.
        Player.RefreshThemeData();
        var themes = Player.GetThemeDatasByKitClassification(kitClassification).Values;
        KitTitleText.Text = $"{KitLook.NameOf(kitClassification)}  ({KitProgress.Of(themes)})";
        KitTitleText.Owner.SetActive(kitClassification != KitClassification.NONE);
        // The first step assigns the list and the second reads it, so they must run in this order.
        KitListRows list = null!;
        this.OpenInSteps(() => list = new KitListRows(themes), () => ShowRows(list));
        if (GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.KitUI) == GuideIdType.KitBackPath) CallLater(ShowBackGuide, 0);
    }

    private void ShowRows(KitListRows list)
    {
        rows = list;
        Shelf.SetActive(list.Count <= MostRowsAboveShelf);
        ScrollHorizontal.Show(list);
        if (wantedOffset is { } offset) ScrollHorizontal.Offset = offset;
        else Centre(wantedLevel == PuzzleName.None ? list.IndexOf(wantedKit) : list.IndexOf(wantedLevel));
    }

    private void Centre(int row)
    {
        // An index of -1 means that nothing was found, and the list stays where it is.
        if (row < 0) return;
        var list = ScrollHorizontal;
        // Puts the middle of the row at the middle of the viewport. A row from 600 to 800 in a
        // viewport 500 high gives (600 + 800 - 500) / 2 = 450, and 450 + 250 = 700 is the row's
        // middle. For the last row, TopOf is asked for the index just past the end.
        list.Offset = (list.TopOf(row) + list.TopOf(row + 1) - list.Viewport.Height) / 2;
    }

    private void ShowBackGuide() =>
        HomeGuide.Point(GuideIdType.KitBackPath, 0, BackGuideObj, OnBackGuideClick, HomeGuide.Lowered, Texts.Get(TextId.GuideGoBack));

    private void OnBackGuideClick()
    {
        OnBackBtnClickCallback();
        // The back action has already found or opened the category panel; this call fetches it to
        // go on with the guide there.
        KitCategoryPanel.FindOrOpen().OrNone()?.ContinueKitBackGuide();
    }
}
