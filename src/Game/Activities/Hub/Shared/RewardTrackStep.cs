/*
 * Draws one step of a reward track from the values that its caller has worked out, and passes taps
 * on to that caller. Show can run again on the same step, since it sets every part anew.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>One reward of a track, with the stretch of the bar that leads to it.</summary>
public sealed class RewardTrackStep : Component
{
    public SceneObject Tile = null!;
    public RewardPicture Picture = null!;
    public Text Caption = null!;
    public Text Points = null!;
    public Image Fill = null!;
    public SceneObject Lock = null!;
    public SceneObject Ready = null!;
    public SceneObject Done = null!;

    private Action? onTap;

    public void Show(TrackReward reward, float fill, Action tapped)
    {
        onTap = tapped;
        // The button goes by TakesTaps and not by the state, so a locked step may still take taps.
        Tile.Get<Button>()!.Enabled = reward.TakesTaps;
        (Caption.Text, Points.Text, Fill.FillAmount) = (reward.Caption, Texts.Number(reward.Points), fill);
        Lock.SetActive(reward.State == TrackState.Locked);
        Ready.SetActive(reward.State == TrackState.Reached);
        Done.SetActive(reward.State == TrackState.Claimed);
        // An explicit picture wins over a level, and a level over goods.
        if (reward.Picture is not null) Picture.Show(reward.Picture);
        else if (reward.Level == PuzzleName.None) Picture.ShowGoods(reward.Goods);
        else Picture.ShowLevel(reward.Level, isGray: reward.State == TrackState.Locked);
    }

    private void OnClick() => onTap?.Invoke();
}
