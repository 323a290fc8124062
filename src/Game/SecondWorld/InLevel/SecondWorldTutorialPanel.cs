using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;

namespace Brenvale.Game.SecondWorld;

/// <summary>Explains in four pages how a scored level is won. The first time it closes only after the last page.</summary>
public sealed class SecondWorldTutorialPanel : Component
{
    public const int PageCount = 4;

    private static readonly StoredInt hasReadAll = new("IsShowSecondWorldGuideKey", KeyStore.Account);

    public PageScrollView Pages = null!;
    public List<SceneObject> Dots = [];
    public Button LeftBtn = null!;
    public Button RightBtn = null!;
    public SceneObject CloseBtn = null!;

    /// <summary>Closes the last page from where the next one was opened before.</summary>
    public SceneObject DoneBtn = null!;
    public Text BurningText = null!;

    /// <summary>Shows the first of the characters that the player has taken along.</summary>
    public Image HelperPicture = null!;

    private int page;

    /// <summary>The player has seen the last page once.</summary>
    public static bool HasReadAll { get => hasReadAll.IsSet; internal set => hasReadAll.IsSet = value; }

    protected override void OnStart()
    {
        BurningText.Text = Texts.Get(TextId.BurningRule, SecondWorldPuzzleManager.Instance.TriggerPieceCount);
        ShowHelper();
        this.Listen(Pages.PageChanged, Show);
        Show(0);
    }

    private void ShowHelper()
    {
        if (CharacterDataManager.Instance.GetCharacterDataById(SecondWorldManager.Instance.GetFirstCharacterId()) is not { } helper) return;
        BrenAssetBundleManager.GetAsset<Sprite>(CharacterPictures.Card(helper), picture =>
        {
            if (!IsDestroyed && picture != null) HelperPicture.Sprite = picture;
        });
    }

    private void OnLeftBtnCallBack() => Pages.PageToIndexWithAnimation(page - 1);

    private void OnRightBtnCallBack() => Pages.PageToIndexWithAnimation(page + 1);

    private void Show(int index)
    {
        page = index;
        if (page == PageCount - 1 && !hasReadAll.IsSet)
        {
            hasReadAll.IsSet = true;
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_guide, (int)Progress.GuideIdType.SecondWorldPlay, 1);
        }

        for (var i = 0; i < Dots.Count; i++) Dots[i].SetActive(i == page);
        LeftBtn.Owner.SetActive(page > 0);
        RightBtn.Owner.SetActive(page < PageCount - 1);
        DoneBtn.SetActive(page == PageCount - 1);
        CloseBtn.SetActive(hasReadAll.IsSet);
    }

    private void OnClickHide()
    {
        if (!hasReadAll.IsSet) return;
        UIManager.Instance.HideUI(GameState.SecondWorldTutorialPanel);
        SecondWorldPuzzleManager.Instance.TutorialClosed.Raise();
    }
}
