/*
 * Draws one city's header row and passes clicks on it to the list. CityListRows.Bind calls
 * InitData whenever the row is bound, possibly for another city than before, so each bind has to
 * set every visible part again. InitData stores the city first, then RefreshLockState sorts it
 * into open, next to open or locked for later, and hands over to ShowProgress or ShowCondition.
 * MainPanel calls ShowEffect and ShowLockState on top of that when the next city is unlocked.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Home;

/// <summary>A city's header in the list.</summary>
public sealed class CityItem : Component
{
    private const float ArrowTime = 0.2f;

    public Text CityNameText = null!;
    public Image Bg = null!;
    public Image CityIcon = null!;
    public SceneObject ArrowIcon = null!;
    public Image LockIcon = null!;
    public SceneObject LaterLockIcon = null!;
    public SceneObject TheTicketObject = null!;
    public Text TheTicketNum = null!;
    public SceneObject Progress = null!;
    public Image Fill = null!;
    public Text ProgressText = null!;
    public SceneObject Hint = null!;
    public Text HintText = null!;
    public SceneObject ConditionIcon = null!;
    public SceneObject EffectGameObject = null!;
    public Sprite? OpenLockSprite;
    public Sprite? ClosedLockSprite;
    public Color UnlockColor = Color.White;
    public Color LockColor = Color.White;

    private Action<City>? onCityItemClick;

    public City CityID { get; private set; }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <param name="number">The city's place in the list, from 1.</param>
    /// <param name="isExpanded">Its level cards are folded out.</param>
    public void InitData(City city, Action<City> onClick, int number, bool isExpanded)
    {
        // The arrow stands at 0 degrees when folded out and at 90 when folded in. A turn still
        // running is stopped first, or it would go on changing the angle set here.
        var arrow = new Vector3(0, 0, isExpanded ? 0 : 90);
        Animate.Kill(ArrowIcon);
        // Only a row that already showed this city turns its arrow smoothly; one taken over from
        // another city jumps to the angle. The comparison needs the old CityID, so it must come
        // before the assignment below.
        if (city == CityID) Animate.Turn(ArrowIcon, arrow, ArrowTime);
        else ArrowIcon.LocalAngles = arrow;

        (CityID, onCityItemClick, Name) = (city, onClick, $"item_{city}");
        CityNameText.Text = $"{number}. {CityLook.NameOf(city)}";
        RefreshLockState(isExpanded);
    }

    public void OnClickCityItem() => onCityItemClick?.Invoke(CityID);

    public void ShowEffect()
    {
        // Switching off first makes the object go through enabling again, even if it was still
        // active from an earlier call.
        EffectGameObject.SetActive(false);
        EffectGameObject.SetActive(true);
    }

    /// <summary>
    /// Lasts only until the next bind, since RefreshLockState puts the closed sprite back.
    /// </summary>
    public void ShowLockState() => LockIcon.Sprite = OpenLockSprite;

    /// <summary>
    /// Keeps the effect from showing again when the row is enabled the next time.
    /// </summary>
    protected override void OnDisabled() => EffectGameObject.SetActive(false);

    private void RefreshLockState(bool isExpanded)
    {
        var (isOpen, isNext) = (!FirstWorldLocks.IsLocked(CityID), CityID == FirstWorldLocks.Next);
        // The levels that open a city are listed with the city before it. For all but the next
        // city both counts stay 0, which would pass as fulfilled, so later uses of them also check
        // isNext.
        var (done, need) = isNext ? FirstWorldLocks.ConditionsOf(Player.GetLastCity(CityID)) : default;

        // A city that can be travelled to is in colour already, to draw the eye.
        var isInColour = isOpen || (isNext && FirstWorldLocks.CanOpenNext);
        CityNameText.Color = isOpen ? UnlockColor : LockColor;
        // Without a picture for this city the present one stays.
        Bg.Sprite = CityLook.HeaderOf(CityID, isInColour) ?? Bg.Sprite;
        CityIcon.Sprite = CityLook.StampOf(CityID, isInColour);
        ArrowIcon.SetActive(isOpen);
        Progress.SetActive(isOpen);
        Hint.SetActive(!isOpen);
        LockIcon.Sprite = ClosedLockSprite;
        LockIcon.Owner.SetActive(isNext);
        LaterLockIcon.SetActive(!isOpen && !isNext);
        TheTicketObject.SetActive(isNext && done >= need);
        TheTicketNum.Text = CityCounters.TicketText;
        if (isOpen) ShowProgress();
        else ShowCondition(isNext, done, need, isExpanded);
    }

    /// <summary>The first level that still has to be finished before the next city opens.</summary>
    private static string NameOfMissing(City city) => LevelNames.Of((PuzzleName)(Player.GetCityById(city)?.UnlockTheConditionsList?
        .Find(level => !Player.GetFinishStatus((PuzzleName)level)) ?? 0));

    private void ShowProgress()
    {
        var levels = Player.GetCityById(CityID)?.LevelIdList ?? [];
        var finished = levels.Count(level => Player.GetFinishStatus((PuzzleName)level));
        // A city without levels gets an empty bar instead of a division by zero. The cast keeps
        // the fraction: 3 of 12 gives 0.25, where whole numbers would give 0.
        Fill.FillAmount = levels.Count == 0 ? 0 : (float)finished / levels.Count;
        ProgressText.Text = $"{finished}/{levels.Count}";
    }

    private void ShowCondition(bool isNext, int done, int need, bool isExpanded)
    {
        var before = Player.GetLastCity(CityID);
        ConditionIcon.SetActive(isNext && done < need);
        // The first unmet requirement decides the text: the city's turn, then the levels, then the
        // photos. With 2 of 3 levels done it names the first unfinished one and shows 2/3. Only
        // when nothing is missing does the fold state choose between the last two hints.
        HintText.Text = !isNext ? Texts.Get(TextId.CityOpensAfter, CityLook.NameOf(before))
            : done < need ? Texts.Get(TextId.CityCondition, NameOfMissing(before), CityLook.NameOf(before), $"{done}/{need}")
            : !FirstWorldLocks.HasPhotosFor(CityID)
                ? Texts.Labelled(TextId.Photos, Texts.Progress(Player.GetGoods(GoodsType.Photo), CityPrice.Photos))
            : Texts.Get(isExpanded ? TextId.CityTapLevelToTravel : TextId.CityReadyToOpen);
    }
}
