using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>One kit of a search, with its progress. A tap leaves the search for the kit detail screen.</summary>
public sealed class SearchKitNodeController : Component
{
    public Text NameTxt = null!;
    public Text ProgressTxt = null!;
    public Image Fill = null!;
    public Image KitImg = null!;

    /// <summary>The paper behind a kit that is not complete yet, as on its box.</summary>
    public SceneObject Plan = null!;
    public Sprite? NeutralPicture;

    private Kit kit;
    private GameState panel;
    private BundlePicture? picture;

    public void SetData(SearchLevelNodeData hit, GameState owner)
    {
        (kit, panel, Name) = (hit.Kit, owner, $"hit_{hit.Kit}");
        var progress = KitProgress.Of(kit);
        NameTxt.Text = KitLook.NameOf(kit);
        (ProgressTxt.Text, Fill.FillAmount) = (progress.ToString(), progress.Ratio);
        Plan.SetActive(!progress.IsComplete);
        (picture ??= new BundlePicture(KitImg, NeutralPicture)).ShowKit(kit, progress.IsComplete);
    }

    public void OnClickGotoBt()
    {
        if (!PlayerDataManager.Instance.KitDataDic.ContainsKey(kit)) return;
        PlayerDataManager.Instance.CurrentKit = kit;
        UIManager.Instance.ShowUI(GameState.KitInfoPanel);
        UIManager.Instance.HideUI(panel);
    }

    protected override void OnDestroyed() => picture?.Release();
}
