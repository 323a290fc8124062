using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Home;

/// <summary>A city's header in the list.</summary>
public sealed class CityItem : Component
{
    private const float ArrowTime = 0.2f;

    public Text cityNameText = null!;
    public Image bg = null!;
    public Image cityIcon = null!;
    public SceneObject arrowIcon = null!;
    public Image lockIcon = null!;
    public SceneObject lockIcon2 = null!;
    public SceneObject theTicketObject = null!;
    public Text theTicketNum = null!;
    public SceneObject progress = null!;
    public Image Fill = null!;
    public Text progressText = null!;
    public SceneObject hint = null!;
    public Text hintText = null!;
    public SceneObject conditionIcon = null!;
    public SceneObject effectGameObject = null!;
    public Sprite? OpenLockSprite;
    public Sprite? closedLockSprite;
    public Color unLockColor = Color.White;
    public Color lockColor = Color.White;

    private Action<City>? onCityItemClick;

    public City cityID { get; private set; }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <param name="number">The city's place in the list, from 1.</param>
    /// <param name="isExpanded">Its level cards are folded out.</param>
    public void initData(City city, Action<City> onClick, int number, bool isExpanded)
    {
        var arrow = new Vector3(0, 0, isExpanded ? 0 : 90);
        Animate.Kill(arrowIcon);
        if (city == cityID) Animate.Turn(arrowIcon, arrow, ArrowTime);
        else arrowIcon.LocalAngles = arrow;

        (cityID, onCityItemClick, Name) = (city, onClick, $"item_{city}");
        cityNameText.Text = $"{number}. {CityLook.NameOf(city)}";
        RefreshLockState(isExpanded);
    }

    public void OnClickCityItem() => onCityItemClick?.Invoke(cityID);

    public void ShowEffect()
    {
        effectGameObject.SetActive(false);
        effectGameObject.SetActive(true);
    }

    public void ShowLockState() => lockIcon.Sprite = OpenLockSprite;

    protected override void OnDisabled() => effectGameObject.SetActive(false);

    private void RefreshLockState(bool isExpanded)
    {
        var (isOpen, isNext) = (!FirstWorldLocks.IsLocked(cityID), cityID == FirstWorldLocks.Next);
        var (done, need) = isNext ? FirstWorldLocks.ConditionsOf(Player.GetLastCity(cityID)) : default;

        // A city that can be travelled to is in colour already, to draw the eye.
        var isInColour = isOpen || (isNext && FirstWorldLocks.CanOpenNext);
        cityNameText.Color = isOpen ? unLockColor : lockColor;
        bg.Sprite = CityLook.HeaderOf(cityID, isInColour) ?? bg.Sprite;
        cityIcon.Sprite = CityLook.StampOf(cityID, isInColour);
        arrowIcon.SetActive(isOpen);
        progress.SetActive(isOpen);
        hint.SetActive(!isOpen);
        lockIcon.Sprite = closedLockSprite;
        lockIcon.Owner.SetActive(isNext);
        lockIcon2.SetActive(!isOpen && !isNext);
        theTicketObject.SetActive(isNext && done >= need);
        theTicketNum.Text = CityCounters.TicketText;
        if (isOpen) ShowProgress();
        else ShowCondition(isNext, done, need, isExpanded);
    }

    /// <summary>The first level that still has to be finished before the next city opens.</summary>
    private static string NameOfMissing(City city) => LevelNames.Of((PuzzleName)(Player.GetCityById(city)?.unlockTheConditionsList?
        .Find(level => !Player.GetFinishStatus((PuzzleName)level)) ?? 0));

    private void ShowProgress()
    {
        var levels = Player.GetCityById(cityID)?.levelIdList ?? [];
        var finished = levels.Count(level => Player.GetFinishStatus((PuzzleName)level));
        Fill.FillAmount = levels.Count == 0 ? 0 : (float)finished / levels.Count;
        progressText.Text = $"{finished}/{levels.Count}";
    }

    private void ShowCondition(bool isNext, int done, int need, bool isExpanded)
    {
        var before = Player.GetLastCity(cityID);
        conditionIcon.SetActive(isNext && done < need);
        hintText.Text = !isNext ? Texts.Get(TextId.CityOpensAfter, CityLook.NameOf(before))
            : done < need ? Texts.Get(TextId.CityCondition, NameOfMissing(before), CityLook.NameOf(before), $"{done}/{need}")
            : !FirstWorldLocks.HasPhotosFor(cityID)
                ? Texts.Labelled(TextId.Photos, Texts.Progress(Player.GetGoods(GoodsType.Photo), FirstWorldLocks.PhotoCost))
            : Texts.Get(isExpanded ? TextId.CityTapLevelToTravel : TextId.CityReadyToOpen);
    }
}
