/*
 * Leads the player through opening the first area, choosing its build point, making a piece and
 * placing it. Each step shows a GuideStep whose callback starts the next, from PointAtArea over
 * PointAtFlag and PointAtPlan to PointAtPlaceButton. Between them the panel reports back:
 * OnRewardTaken goes on after the piece is made, and OnPlaced ends the guide. Steps look at the
 * current state of the home first, so what is done already is skipped. The static members are
 * apart from this and explain the flying point.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The second half of the island's first guide: the first area, the first furniture made, and its place.</summary>
internal sealed class BuildGuide(BuildChoicePanel panel)
{
    private const GuideIdType Guide = GuideIdType.PetHome;
    private const int OpenArea = 6;
    private const int ChoosePoint = 7;
    private const int ChoosePlan = 8;
    /// <summary>
    /// Step 9 is missing here because BuildSynthesisPanel shows it, as the making happens in its
    /// dialog.
    /// </summary>
    private const int PlaceIt = 10;
    private const int Praise = 11;
    /// <summary>
    /// Serves both as the id of the area and as the id of the build point.
    /// </summary>
    private const int First = 1;
    private const float Pause = 0.1f;

    /// <summary>
    /// Stored under KeyStore.Account by this key; another key would make the explanation appear
    /// again.
    /// </summary>
    private static readonly StoredBool isFlyingPointExplained = new("checkClickBuildFlag", KeyStore.Account);
    private static readonly Vector2 flagSize = new(9, 9);

    /// <summary>
    /// Set once a piece stands at its place. Later rewards and placements then leave the guide
    /// alone.
    /// </summary>
    private bool isPlaced;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>The player does not know yet what belongs to the point of what flies.</summary>
    public static bool IsFlyingPointNew => !isFlyingPointExplained.Value && !Home.GetFlyFurnitureIsUnlock();

    /// <summary>Says, once, what belongs to the point of what flies.</summary>
    public static void ExplainFlyingPoint()
    {
        // Once the explanation was given, or the flying furniture is unlocked, a call has no
        // effect.
        if (!IsFlyingPointNew) return;

        isFlyingPointExplained.Value = true;
        Home.ShowHome();
        UIManager.Instance.ShowToast(Texts.Get(TextId.OnlyFlyingHere));
    }

    /// <summary>The panel's first frame has to pass, so that the flags stand where they are seen.</summary>
    public void Start() => panel.CallLater(PointAtArea, Pause);

    public void OnRewardTaken()
    {
        // Making the piece closes with a reward panel, and only then is there a made piece to
        // point at.
        if (!isPlaced) panel.CallLater(PointAtPlaceButton, Pause);
    }

    public void OnPlaced()
    {
        if (isPlaced) return;

        isPlaced = true;
        Speak(Praise, Texts.Get(TextId.HomeGuideEnd), null);
    }

    private static void Show(GuideStep step) => GuideMgr.Instance.Show(UIGroup.SECOND, step);

    /// <summary>
    /// Without a target, as for the praise, the hand is hidden because it has nothing to point at.
    /// </summary>
    private static void Speak(int number, string text, SceneObject? target, Action? then = null) =>
        Show(GuideStep.Spoken(Guide, number, text, then) with
        {
            Target = target,
            HidesHand = target == null,
            HeadSprite = PetDataManager.Instance.GetGuidePetSprite(),
        });

    private void PointAtArea()
    {
        // An area that is open already, or has no flag to point at, is passed over.
        if (Home.GetAreaState(First) == AreaPoint.Open || Home.GetAreaFlagObj(First) is not { } flag)
        {
            PointAtFlag();
            return;
        }

        Show(GuideStep.Spoken(Guide, OpenArea, Texts.Get(TextId.CharacterGuideLook), OpenFirstArea) with
        {
            WorldTarget = (flag.Position, flagSize),
            HeadSprite = PetDataManager.Instance.GetGuidePetSprite(),
        });
    }

    private void OpenFirstArea() => Home.RequestUnlockAreaResData(First, reply =>
    {
        // The repeat code counts as success, because the guide only needs the area to be open.
        // After any other failure it stops here. The flag is looked up after the pause, not at
        // once.
        if (panel != null && (reply.IsOk || reply.Code == NetWorkErrorCode.PETHOME_AREA_REPEAT)) panel.CallLater(PointAtFlag, Pause);
    });

    private void PointAtFlag()
    {
        // Without a flag for the point the guide ends quietly.
        if (Home.GetBuildFlagObj(First) is not { } flag) return;

        Show(new GuideStep(Guide, ChoosePoint, ShowFirstPoint) { WorldTarget = (flag.Position, flagSize) });
    }

    private void ShowFirstPoint()
    {
        // The choice has to come first: it fills panel.Furniture, which PointAtPlan searches.
        panel.Choose(First);
        panel.CallLater(PointAtPlan, Pause);
    }

    /// <summary>Whoever came back in the middle may have made it already.</summary>
    private void PointAtPlan()
    {
        // A made piece goes before a plan. With neither in the tray no step is shown.
        if (FindCell(FurnitureState.Synthesized) is not null) PointAtPlaceButton();
        else if (FindCell(FurnitureState.Drawing, FurnitureState.CanSynthesized) is { } plan)
            Speak(ChoosePlan, Texts.Get(TextId.HomeGuidePlan), plan.Owner, () => Make(plan));
    }

    private static void Make(BuildItem plan)
    {
        // For the states PointAtPlan lets through, the click opens the synthesis panel, which has
        // to be there before the next line asks for it. If it is not found, nothing is clicked.
        plan.OnItemClickCallBack();
        UIManager.Instance.GetObjByGameState(GameState.BuildSynthesisPanel).OrNone()?.Get<BuildSynthesisPanel>()?.ClickFromGuide();
    }

    /// <summary>
    /// Gives the first cell of the tray in any of the states, or null.
    /// </summary>
    [ReturnsLive]
    private BuildItem? FindCell(params FurnitureState[] states) =>
        panel.Furniture.Find(cell => states.Contains(cell.Furniture.FurnitureState));

    private void PointAtPlaceButton()
    {
        // Searches again instead of keeping the cell, since the tray is refilled whenever the home
        // changes.
        if (FindCell(FurnitureState.Synthesized) is not { } made) return;

        var text = Texts.Get(TextId.HomeGuidePlace, made.Furniture.FurnitureName);
        // BuildItem hides this button for a piece that is in use. A hidden button therefore means
        // that the piece stands here already, and the guide goes straight to its praise.
        if (made.UpBtnObj.ActiveSelf) Speak(PlaceIt, text, made.UpBtnObj, () => panel.Place(made.Furniture));
        else OnPlaced();
    }
}
