using Brenvale.Engine;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>One hit of the level search. A tap leaves the search and shows the level where it is found.</summary>
public sealed class SearchLevelNodeScript : Component
{
    private const float JumpTime = 0.02f;

    public Text m_nameTxt = null!;
    public Text PlaceText = null!;
    public ModelPicture Picture = null!;
    public SceneObject Place = null!;
    public SceneObject Done = null!;

    /// <summary>The paper behind a model that is not built yet, as on the level cards.</summary>
    public SceneObject Plan = null!;

    private SearchLevelNodeData m_nodeData = new();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static SecondWorldManager SecondWorld => SecondWorldManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public void SetData(SearchLevelNodeData hit)
    {
        (m_nodeData, Name) = (hit, $"hit_{hit.m_level}");
        m_nameTxt.Text = LanguageManager.Instance.GetInfoByLevelNameID(Player.GetPuzzleNameId(hit.m_level));
        PlaceText.Text = U2Utils.ReplaceSpace(PlaceOf(hit) ?? "");
        Place.SetActive(PlaceText.Text != "");

        var isFinished = Player.GetFinishStatus(hit.m_level);
        Done.SetActive(isFinished);
        Plan.SetActive(!isFinished);
        Picture.Show(hit.m_level, isGray: !isFinished);
    }

    public void OnClickGotoBt() => GoTo(m_nodeData);

    /// <summary>Shows the level in its city or kit.</summary>
    internal static void GoTo(SearchLevelNodeData hit)
    {
        if (hit.m_city == City.None) GoToKits(hit);
        else if (SecondWorld.IsSecondWorldCity((int)hit.m_city)) GoToSecondWorld(hit);
        else GoToCityList(hit);
    }

    /// <summary>The city or kit where the level is found; null for none.</summary>
    internal static string? PlaceOf(SearchLevelNodeData hit)
    {
        if (Player.GetKitDataById(hit.m_kit) is { } kit) return Texts.Get(kit.kitNameID);
        if (Player.GetSecondWorldCityById(hit.m_city) is { } city)
            return $"II-{SecondWorld.GetIdByCityId((int)hit.m_city)}. {Texts.Get(city.cityNameId)}";
        return Player.GetCityById(hit.m_city) is null ? null : $"I-{Player.GetFirstWorldCityNo(hit.m_city)}. {CityLook.NameOf(hit.m_city)}";
    }

    private static void GoToCityList(SearchLevelNodeData hit)
    {
        HomeUi.Close(GameState.SearchLevelPanel, GameState.WorldChoicePanel);
        if (!Ui.IsOpenPanel(GameState.MainUI)) Ui.ShowUI(GameState.MainUI);
        HomeUi.Find<mainPanel>(GameState.MainUI).OrNone()?.DelayRealOperate_GenterToSelectedSpecified(hit, JumpTime);
    }

    private static void GoToSecondWorld(SearchLevelNodeData hit)
    {
        if (!SecondWorld.GetSecondWorldIsUnlock())
        {
            HomeUi.Toast(TextId.SecondWorldLocked);
            return;
        }

        HomeUi.Close(GameState.SearchLevelPanel);
        Ui.ShowUIWithInputData(GameState.SecondWorldPanel, UIGroup.FIRST, new CityPanelInfo { levelId = (int)hit.m_level });
    }

    private static void GoToKits(SearchLevelNodeData hit)
    {
        var panel = hit.m_kit == Kit.None ? GameState.KitUI : GameState.KitInfoPanel;
        HomeUi.Close(GameState.SearchLevelPanel, GameState.MainUI, GameState.WorldChoicePanel);
        if (hit.m_kit != Kit.None) Player.currentKit = hit.m_kit;
        Ui.ShowUIWithInputData(panel, UIGroup.FIRST, hit.m_kit == Kit.None ? hit.classification : null)
            .OrNone()?.Get<IShowsLevels>()?.GoToLevel(hit.m_level);
    }
}
