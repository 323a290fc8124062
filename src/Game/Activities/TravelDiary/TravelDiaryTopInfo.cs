/*
 * Shows the diary's miles and the pieces of its character, and is the target to which won miles
 * and pieces fly. The static Fly methods look the strip up in the world, so callers need no
 * reference and nothing flies when it is absent. The miles are redrawn whenever Diary.Changed
 * rises.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>The strip above the diary: the miles, and the pieces of its character.</summary>
public sealed class TravelDiaryTopInfo : Component
{
    /// <summary>
    /// Miles that the diary may already count but that are still flying. With 120 miles and 20 on
    /// the way the strip shows 100, and 120 when the flight ends.
    /// </summary>
    private int onTheWay;

    public Text MileageNumText = null!;
    public SceneObject MileageIconObj = null!;
    public GoodsCounter Pieces = null!;

    private static TravelDiaryManager Diary => TravelDiaryManager.Instance;

    /// <summary>Flies won miles to the strip, which counts them when they arrive.</summary>
    public static void FlyMiles(int miles)
    {
        HomeUi.PlaySound("stamp");
        // The sound has already played by now, so it is heard even without a strip.
        if (App.Current.World.FindComponent<TravelDiaryTopInfo>() is not { } strip) return;

        strip.LeaveOut(miles);
        UIManager.Instance.ShowAnimation(
            [CommonAnimationType.TravelDiaryMileage], [strip.MileageIconObj.Position], finishAction: () => strip.LeaveOut(0));
    }

    public static void FlyPieces(int count)
    {
        if (App.Current.World.FindComponent<TravelDiaryTopInfo>() is not { } strip) return;

        UIManager.Instance.ShowAnimation([CommonAnimationType.TravelDiaryFragments], [strip.Pieces.Icon.Owner.Position],
            spArr: strip.Pieces.Icon.Sprite is { } piece ? [piece] : null, numArr: [count]);
    }

    protected override void OnStart()
    {
        this.Listen(Diary.Changed, Refresh);
        Pieces.Owner.SetActive(Diary.Character is not null);
        if (Diary.Character is { } character) Pieces.Show(character.GetPieceGoodsType(CharacterForm.First));
        Refresh();
    }

    private void LeaveOut(int miles)
    {
        // The flight can end after the strip has gone.
        if (this == null) return;

        onTheWay = miles;
        Refresh();
    }

    private void Refresh() => MileageNumText.Text = Texts.Number(Diary.Miles - onTheWay);
}
