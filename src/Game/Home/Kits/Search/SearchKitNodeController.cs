using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>One kit of a search, with its progress. A tap leaves the search for the kit detail screen.</summary>
public sealed class SearchKitNodeController : Component
{
    public Text m_nameTxt = null!;
    public Text m_ProgressTxt = null!;
    public Image Fill = null!;
    public Image kitImg = null!;

    /// <summary>The paper behind a kit that is not complete yet, as on its box.</summary>
    public SceneObject Plan = null!;
    public Sprite? neutralPicture;

    private Kit kit;
    private GameState panel;
    private BundlePicture? picture;

    public void SetData(SearchLevelNodeData hit, GameState owner)
    {
        (kit, panel, Name) = (hit.m_kit, owner, $"hit_{hit.m_kit}");
        var progress = KitProgress.Of(kit);
        m_nameTxt.Text = KitLook.NameOf(kit);
        (m_ProgressTxt.Text, Fill.FillAmount) = (progress.ToString(), progress.Ratio);
        Plan.SetActive(!progress.IsComplete);
        (picture ??= new BundlePicture(kitImg, neutralPicture)).ShowKit(kit, progress.IsComplete);
    }

    public void OnClickGotoBt()
    {
        if (!PlayerDataManager.Instance.kitDataDic.ContainsKey(kit)) return;
        PlayerDataManager.Instance.currentKit = kit;
        UIManager.Instance.ShowUI(GameState.KitInfoPanel);
        UIManager.Instance.HideUI(panel);
    }

    protected override void OnDestroyed() => picture?.Release();
}
