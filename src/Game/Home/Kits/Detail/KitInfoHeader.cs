using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The kit's picture, which fills with colour as its levels are built, and its description.</summary>
public sealed class KitInfoHeader : Component
{
    private const float FillTime = 0.7f;

    public Image KitImg = null!;
    public Image KitImgGray = null!;
    public Image daylight = null!;
    public Image kitRarityImg = null!;
    public Image kitRarityIconImg = null!;
    public Image percentSlider = null!;
    public Text percentText = null!;
    public SceneObject SliderHeadImage = null!;
    public UiRect KitPercentImage = null!;
    public Text KitDes = null!;
    public SceneObject showDescribeBtn = null!;
    public SceneObject hideDescribeBtn = null!;
    public SceneObject KitImgBtn = null!;
    public Text KitImgBtnText = null!;
    public Sprite? neutralPicture;

    private BundlePicture? colour;
    private BundlePicture? gray;
    private LevelKitData kit;

    public void Show(LevelKitData data)
    {
        kit = data;
        (colour ??= new BundlePicture(KitImg)).ShowKit(data.kitIndex, isBuilt: true);
        (gray ??= new BundlePicture(KitImgGray, neutralPicture)).ShowKit(data.kitIndex, isBuilt: false);
        KitLook.ShowRarity(data.kitIndex, kitRarityImg, kitRarityIconImg);
        KitImgBtn.SetActive(data.kitPuzzleName != PuzzleName.None);
        var isBuilt = PlayerDataManager.Instance.getLevelDataByID(data.kitPuzzleName) is { isFinish: true };
        KitImgBtnText.Text = Texts.Get(isBuilt ? TextId.BuildAgain : TextId.BuildWholeModel);
        SetDescribeInfo(isFull: false);
        ShowProgress(KitProgress.Of(data.kitIndex));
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
        KitDes.Text = Texts.Get(isFull ? kit.kitDescriId : kit.kitDescriSingleId).Replace("\\n", "\n");
        showDescribeBtn.SetActive(!isFull);
        hideDescribeBtn.SetActive(isFull);
    }

    private void ShowProgress(KitProgress progress)
    {
        percentText.Text = progress.ToString();
        SliderHeadImage.SetActive(!progress.IsComplete);
        KitPercentImage.Owner.SetActive(progress.Finished > 0 && !progress.IsComplete);
        Animate.Kill(this);
        Animate.Float(this, () => percentSlider.FillAmount, Fill, progress.Ratio, FillTime).Ease(Ease.OutQuad);
    }

    private void Fill(float ratio)
    {
        percentSlider.FillAmount = KitImg.FillAmount = daylight.Alpha = ratio;
        KitPercentImage.AnchoredPosition = KitPercentImage.AnchoredPosition with { X = (ratio - 0.5f) * percentSlider.Owner.Rect!.Width };
    }
}
