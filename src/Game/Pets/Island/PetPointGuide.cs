using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Pets;

/// <summary>Moves a pet that finds nothing more to another place: tap its flag, send it away, tap a free flag, invite it.</summary>
internal sealed class PetPointGuide(PetChoicePanel panel)
{
    private static readonly Vector2 FlagSize = new(3, 4);

    private bool isSendingAway;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>Points at the way to the pets when one of them has emptied its place for today and another place is free.</summary>
    public static void Offer(SceneObject petButton, List<int> emptied, Action then)
    {
        var isResting = emptied.Exists(id => Home.GetPetPointInfoById(id) is { } point && !point.IsFree() && !point.HasTime());
        if (!isResting || Home.GetFreePoint()?.HasTime() != true) return;
        if (!GuideHelper.Instance.IsCanStartGuide(GuideIdType.PetHomePetPoint)) return;

        Show(GuideStep.Spoken(GuideIdType.PetHomePetPoint, 0, Texts.Get(TextId.PetPlaceSearched), then) with { Target = petButton });
    }

    public void Start()
    {
        if (Home.GetAllReachLimitedPetPoints().Find(point => !point.IsFree()) is not { } full) return;

        PointAtFlag(1, full.id, () =>
        {
            panel.Choose(full.id);
            if (panel.Picker.Find((PetEnum)full.petId).OrNone() is { } cell) Point(2, cell.CancelBtn, () => SendAway(cell));
        });
    }

    /// <summary>Goes on with the pet of the guide; the player may send others away later.</summary>
    public void OnSentAway(PetEnum pet)
    {
        if (!isSendingAway) return;

        isSendingAway = false;
        if (Home.GetFreePoint() is not { } free || !free.HasTime()) return;

        PointAtFlag(3, free.id, () =>
        {
            panel.Choose(free.id, first: pet);
            if (panel.Picker.Find(pet).OrNone() is { } cell) Point(4, cell.InviteBtn, cell.OnInviteBtnClick);
        });
    }

    private void SendAway(PetItem cell)
    {
        isSendingAway = true;
        cell.OnCancelBtnClick();
    }

    private static void PointAtFlag(int step, int pointId, Action onDone)
    {
        if (Home.GetPetFlagObjByIndex(pointId).OrNone() is { } flag)
            Show(new GuideStep(GuideIdType.PetHomePetPoint, step, onDone) { WorldTarget = (flag.Position, FlagSize) });
    }

    private static void Point(int step, SceneObject target, Action onDone) =>
        Show(new GuideStep(GuideIdType.PetHomePetPoint, step, onDone) { Target = target });

    private static void Show(GuideStep step) =>
        GuideMgr.Instance.Show(UIGroup.FIRST, step with { HeadSprite = PetDataManager.Instance.GetGuidePetSprite() });
}
