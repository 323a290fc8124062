using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Tower;

/// <summary>One step of the podium, with the figure of the player who stands there.</summary>
public sealed class RankPodium : Component
{
    private static readonly Vector3 place = new(0, 0, -450);
    private static readonly Vector3 petPlace = new(-60, 0, -450);

    /// <summary>Holds the models.</summary>
    public SceneObject Stand = null!;

    public float FigureSize = 240;

    public void Show(RankedPlayer? player)
    {
        Owner.SetActive(player is not null);
        if (player is null) return;

        Get<RankPlace>()!.Show(player.Time == "" ? player : player with { Score = player.Time });
        foreach (var old in Stand.Children) old.Destroy();
        var (scale, turn) = (new Vector3(FigureSize), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI));
        CharacterLoadManager.Instance.LoadCharacterAndInstantiate(
            player.Character, player.Form, Stand, null, player.IsOwn, place, turn, scale);
        if (player.Pet != PetEnum.None && !player.IsOwn)
            PetLoadManager.Instance.LoadPetAndInstantiate(player.Pet, new(petPlace, turn, scale), Stand, "UI", null);
    }
}
