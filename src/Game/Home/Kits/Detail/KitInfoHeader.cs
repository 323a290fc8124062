/*
 * Shows the top part of the kit detail screen: two versions of the kit's picture, its rarity, its
 * progress and its description. Show stores the kit, loads both pictures and starts an animation
 * toward the kit's progress; Fill receives each value and applies it to the slider, the coloured
 * picture, the daylight and the percent mark together. The description buttons use the stored kit,
 * so they need an earlier Show.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The kit's picture, which fills with colour as its levels are built, and its description.</summary>
public sealed class KitInfoHeader : Component
{
    private const float FillTime = 0.7f;

    public Image KitImg = null!;
    public Image KitImgGray = null!;
    public Image Daylight = null!;
    public Image KitRarityImg = null!;
    public Image KitRarityIconImg = null!;
    public Image PercentSlider = null!;
    public Text PercentText = null!;
    public SceneObject SliderHeadImage = null!;
    public UiRect KitPercentImage = null!;
    public Text KitDes = null!;
    public SceneObject ShowDescribeBtn = null!;
    public SceneObject HideDescribeBtn = null!;
    public SceneObject KitImgBtn = null!;
    public Text KitImgBtnText = null!;
    public Sprite? NeutralPicture;

    private BundlePicture? colour;
    private BundlePicture? gray;
    private LevelKitData kit;

    public void Show(LevelKitData data)
    {
        kit = data;
        (colour ??= new BundlePicture(KitImg)).ShowKit(data.KitIndex, isBuilt: true);
        (gray ??= new BundlePicture(KitImgGray, NeutralPicture)).ShowKit(data.KitIndex, isBuilt: false);
        KitLook.ShowRarity(data.KitIndex, KitRarityImg, KitRarityIconImg);
        KitImgBtn.SetActive(data.KitPuzzleName != PuzzleName.None);
        var isBuilt = PlayerDataManager.Instance.GetLevelDataById(data.KitPuzzleName) is { IsFinish: true };
        KitImgBtnText.Text = Texts.Get(isBuilt ? TextId.BuildAgain : TextId.BuildWholeModel);
        SetDescribeInfo(isFull: false);
        ShowProgress(KitProgress.Of(data.KitIndex));
    }

    public void OnClickShowDescribe() => SetDescribeInfo(isFull: true);

    public void OnClickHideDescribe() => SetDescribeInfo(isFull: false);

    protected override void OnDestroyed()
    {
        colour?.Release();
        gray?.Release();
    }

    private void SetDescribeInfo(bool isFull)
    {
        // The texts may hold line breaks as a backslash and an n, which are turned into real ones.
        KitDes.Text = Texts.Get(isFull ? kit.KitDescriptionId : kit.KitDescriptionSingleId).Replace("\\n", "\n");
        ShowDescribeBtn.SetActive(!isFull);
        HideDescribeBtn.SetActive(isFull);
    }

    private void ShowProgress(KitProgress progress)
    {
        PercentText.Text = progress.ToString();
        SliderHeadImage.SetActive(!progress.IsComplete);
        // The mark is hidden at both ends, with nothing finished and with all finished.
        KitPercentImage.Owner.SetActive(progress.Finished > 0 && !progress.IsComplete);
        // Ends a running animation, which would set the same values; the new one starts from the
        // fill shown now.
        Animate.Kill(this);
        Animate.Float(this, () => PercentSlider.FillAmount, Fill, progress.Ratio, FillTime).Ease(Ease.OutQuad);
    }

    private void Fill(float ratio)
    {
        PercentSlider.FillAmount = KitImg.FillAmount = Daylight.Alpha = ratio;
        // Measured from the middle of the slider: at a width of 400, a ratio of 0.75 gives 100 and
        // a ratio of 0 gives -200.
        KitPercentImage.AnchoredPosition = KitPercentImage.AnchoredPosition with { X = (ratio - 0.5f) * PercentSlider.Owner.Rect!.Width };
    }
}
