/*
 * Shows the player's furniture, plans and decorations in three lists, one visible at a time. Init
 * picks the first tab before OnStart builds a tray for each list and opens that tab. Later, OnTab
 * opens the tab chosen by the toggles, while the Changed signal of PetHomeManager refills the
 * lists in place. Tabs, Dots and Lists share one order, and an index is always the BuildType's
 * number less one.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>Lists all furniture, all plans and all decorations of the player. Its input is the first tab.</summary>
public sealed class AllBuildsPanel : DataPanelBase
{
    private const int ColumnCount = 3;
    private const string FurnitureCell = "prefab/UI/PetHome/Builds/BuildItem";
    private const string DecorationCell = "prefab/UI/PetHome/Decorate/DecorateItem";

    private readonly Dictionary<BuildType, PieceTray> trays = [];
    private BuildType tab = BuildType.Build;

    /// <summary>In the order of <see cref="BuildType"/>, as the lists and the dots are.</summary>
    public List<Toggle> Tabs = [];
    public List<SceneObject> Dots = [];
    public List<SceneObject> Lists = [];
    public Text HaveCountText = null!;

    /// <summary>Leads to the plans while there is hardly any furniture.</summary>
    public SceneObject NoBuildObj = null!;
    public SceneObject EmptyIsland = null!;
    public SceneObject NoDecorateObj = null!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// With no toggle on, FindIndex gives -1 and the result is 0, which OnTab has to rule out; the
    /// second toggle gives 1 + 1 = 2, the plans.
    /// </summary>
    private BuildType Chosen => (BuildType)(Tabs.FindIndex(toggle => toggle.IsOn) + 1);

    /// <summary>
    /// Input of another kind, or None, leaves the furniture tab; None would otherwise lead to index
    /// -1 in OnStart.
    /// </summary>
    public override void Init(object? data)
    {
        if (data is BuildType and not BuildType.None) tab = (BuildType)data;
    }

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        // The trays must exist before Open, as Refresh looks up all three.
        trays[BuildType.Build] = new PieceTray(Lists[0], FurnitureCell);
        trays[BuildType.Draw] = new PieceTray(Lists[1], FurnitureCell);
        trays[BuildType.Decorate] = new PieceTray(Lists[2], DecorationCell);
        this.Listen(Home.Changed, Refresh);
        Tabs[(int)tab - 1].IsOn = true;
        // Called directly, since OnTab skips a choice that equals the current tab.
        Open(tab);
    }

    private static void ShowPiece(BuildItem cell, FurnitureData piece) => cell.Init(piece, piece.IsInUse, onPlaced: null);

    private void OnTab()
    {
        // Ignores calls before OnStart has made the trays, moments without a chosen toggle, and
        // the tab that is already open.
        if (trays.Count > 0 && Chosen != BuildType.None && Chosen != tab) Open(Chosen);
    }

    /// <summary>What was new has been seen with its tag; the tag is gone when the tab opens again.</summary>
    private void Open(BuildType opened)
    {
        tab = opened;
        // Switches the whole scroll view around a list; the search includes inactive objects, or a
        // hidden view could not be found again.
        for (var i = 0; i < Lists.Count; i++) Lists[i].GetAbove<ScrollView>(withInactive: true)!.Owner.SetActive(i == (int)tab - 1);
        // Has to come before the resets, so that the cells are filled while the flags for new
        // pieces are still set.
        Refresh();
        if (tab == BuildType.Build) Home.ResetFurnitureShowNewFlag();
        if (tab == BuildType.Decorate) Home.ResetDecorateNewTag();
    }

    private void Refresh()
    {
        trays[BuildType.Build].Fill<BuildItem, FurnitureData>(Home.GetFurnitureList(), ShowPiece);
        trays[BuildType.Draw].Fill<BuildItem, FurnitureData>(Home.GetDrawFurnitureList(), ShowPiece);
        trays[BuildType.Decorate].Fill<DecorateItem, DecorateBagData>(
            Home.GetOwnedDecorateBagDataList(), (cell, decoration) => cell.InitDecorateInfo(decoration, isInList: true));
        // Shown with up to 3 pieces and hidden from the fourth on.
        NoBuildObj.SetActive(tab == BuildType.Build && Home.GetHaveBuildCount() <= ColumnCount);
        // Depends on the furniture alone, whichever tab is open.
        EmptyIsland.SetActive(Home.GetHaveBuildCount() == 0);
        NoDecorateObj.SetActive(tab == BuildType.Decorate && Home.GetOwnedDecorateBagDataList().Count == 0);
        Dots[0].SetActive(Home.GetIsShowBuildRedPoint());
        Dots[1].SetActive(Home.GetIsShowDrawRedPoint());
        Dots[2].SetActive(Home.IsHaveDecorateNewTag());
        HaveCountText.Text = Texts.Labelled(TextId.StoreOwned, tab switch
        {
            BuildType.Draw => Home.GetHaveDrawingFurnitureCount(),
            BuildType.Decorate => Texts.Get(TextId.SpaceUsed, Home.GetOwnedDecorateBagDataList().Count, Home.GetTotalDecorateTypeCount()),
            _ => Texts.Get(TextId.SpaceUsed, Home.GetHaveBuildCount(), Home.Furniture.Count),
        });
    }

    /// <summary>
    /// Goes through the toggle, so that the marked tab and the visible list agree.
    /// </summary>
    private void OnPlansBtnCallBack() => Tabs[(int)BuildType.Draw - 1].IsOn = true;

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.AllBuildsPanel);
}
