using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>One storey of a tower with its model: finished, to be built next, or still closed.</summary>
public sealed class TowerBuildingItem : Component
{
    public Image Walls = null!;
    public Text FloorNumText = null!;
    public RewardPicture Model = null!;
    public SceneObject SelectedImage = null!;
    public SceneObject FlagImage = null!;
    public SceneObject MaskImage = null!;

    /// <summary>The player, on the floor to be built next.</summary>
    public PlayerAvatar Own = null!;

    public void Show(TowerLevel floor, TowerAttributeValue tower)
    {
        Walls.Color = TowerLook.Of(tower).Walls;
        FloorNumText.Text = $"{floor.towerId}";
        Model.ShowLevel((PuzzleName)floor.levelId, isGray: floor.status == TowerLevelChanllengeStatus.notChanllenge);
        SelectedImage.SetActive(floor.status == TowerLevelChanllengeStatus.canChanllenge);
        Own.Owner.SetActive(floor.status == TowerLevelChanllengeStatus.canChanllenge);
        Own.ShowOwn();
        FlagImage.SetActive(floor.status == TowerLevelChanllengeStatus.hadChanllenged);
        MaskImage.SetActive(floor.status == TowerLevelChanllengeStatus.notChanllenge);
    }
}
