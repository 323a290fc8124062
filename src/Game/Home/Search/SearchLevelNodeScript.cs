/*
 * Draws one search hit as a row and takes the player to it. SetData fills the row and keeps the
 * hit; a tap hands the kept hit to GoTo, which picks one of three routes by the hit's city: the
 * kits, the second world or the city list. GoTo and PlaceOf are static and work from the hit
 * alone, so they can be called without a row.
 */
using Brenvale.Engine;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>One hit of the level search. A tap leaves the search and shows the level where it is found.</summary>
public sealed class SearchLevelNodeScript : Component
{
    private const float JumpTime = 0.02f;

    public Text NameTxt = null!;
    public Text PlaceText = null!;
    public ModelPicture Picture = null!;
    public SceneObject Place = null!;
    public SceneObject Done = null!;

    /// <summary>The paper behind a model that is not built yet, as on the level cards.</summary>
    public SceneObject Plan = null!;

    /// <summary>
    /// Starts as an empty hit, so that a tap before SetData passes an object and not null.
    /// </summary>
    private SearchLevelNodeData nodeData = new();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static SecondWorldManager SecondWorld => SecondWorldManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// Sets each visible part anew, on or off, so a row that is bound to another hit keeps nothing
    /// of the former one.
    /// </summary>
    public void SetData(SearchLevelNodeData hit)
    {
        (nodeData, Name) = (hit, $"hit_{hit.Level}");
        NameTxt.Text = LanguageManager.Instance.GetInfoByLevelNameID(Player.GetPuzzleNameId(hit.Level));
        // A hit without a place gives "", and the next line reads that text back to hide the place
        // altogether.
        PlaceText.Text = U2Utils.ReplaceSpace(PlaceOf(hit) ?? "");
        Place.SetActive(PlaceText.Text != "");

        var isFinished = Player.GetFinishStatus(hit.Level);
        Done.SetActive(isFinished);
        Plan.SetActive(!isFinished);
        Picture.Show(hit.Level, isGray: !isFinished);
    }

    public void OnClickGotoBt() => GoTo(nodeData);

    /// <summary>Shows the level in its city or kit.</summary>
    internal static void GoTo(SearchLevelNodeData hit)
    {
        // The city decides before the kit: a hit that has a city never leads to the kits, even if
        // its Kit is set.
        if (hit.City == City.None) GoToKits(hit);
        else if (SecondWorld.IsSecondWorldCity((int)hit.City)) GoToSecondWorld(hit);
        else GoToCityList(hit);
    }

    /// <summary>The city or kit where the level is found; null for none.</summary>
    internal static string? PlaceOf(SearchLevelNodeData hit)
    {
        // Here the kit comes first, then the cities of the second world, then those of the first.
        // The prefix names the world: city number 3 of the first world reads "I-3. " and its name,
        // in the second world "II-3. ".
        if (Player.GetKitDataById(hit.Kit) is { } kit) return Texts.Get(kit.KitNameID);
        if (Player.GetSecondWorldCityById(hit.City) is { } city)
            return $"II-{SecondWorld.GetIdByCityId((int)hit.City)}. {Texts.Get(city.CityNameId)}";
        return Player.GetCityById(hit.City) is null ? null : $"I-{Player.GetFirstWorldCityNo(hit.City)}. {CityLook.NameOf(hit.City)}";
    }

    private static void GoToCityList(SearchLevelNodeData hit)
    {
        HomeUi.Close(GameState.SearchLevelPanel, GameState.WorldChoicePanel);
        // The main screen may still be open beneath the search, so it is shown only when it is
        // not. If no panel is found afterwards, the jump is left out.
        if (!Ui.IsOpenPanel(GameState.MainUI)) Ui.ShowUI(GameState.MainUI);
        HomeUi.Find<MainPanel>(GameState.MainUI).OrNone()?.ShowLevelLater(hit, JumpTime);
    }

    private static void GoToSecondWorld(SearchLevelNodeData hit)
    {
        // Tested before anything is closed, so that a player without the second world stays in the
        // search and sees only the toast.
        if (!SecondWorld.GetSecondWorldIsUnlock())
        {
            HomeUi.Toast(TextId.SecondWorldLocked);
            return;
        }

        HomeUi.Close(GameState.SearchLevelPanel);
        Ui.ShowUIWithInputData(GameState.SecondWorldPanel, UIGroup.FIRST, new CityPanelInfo { LevelId = (int)hit.Level });
    }

    private static void GoToKits(SearchLevelNodeData hit)
    {
        // A level that stands alone in a category has no kit; it opens KitUI, with the
        // classification as input.
        var panel = hit.Kit == Kit.None ? GameState.KitUI : GameState.KitInfoPanel;
        HomeUi.Close(GameState.SearchLevelPanel, GameState.MainUI, GameState.WorldChoicePanel);
        // The kit is not passed as input, so it has to be set before the panel opens.
        if (hit.Kit != Kit.None) Player.CurrentKit = hit.Kit;
        // Either panel is reached through IShowsLevels. If the panel or that component is missing,
        // the chain ends without a jump.
        Ui.ShowUIWithInputData(panel, UIGroup.FIRST, hit.Kit == Kit.None ? hit.Classification : null)
            .OrNone()?.Get<IShowsLevels>()?.GoToLevel(hit.Level);
    }
}
