using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>Something that can stand in the small house: a model, the floor, or a decoration of the pet home.</summary>
public abstract class HouseModelBase
{
    public abstract int Id { get; }

    public abstract HouseModelType Type { get; }

    /// <summary>What its placements are called in the messages: one of <see cref="Protocol.HousePointTag"/>.</summary>
    public abstract int Tag { get; }

    public abstract string Name { get; }

    /// <summary>A bundle with a sprite of the same name.</summary>
    public abstract string IconName { get; }

    public abstract int Order { get; }

    /// <summary>The space that one copy takes.</summary>
    public abstract int SpacesNum { get; }

    /// <summary>The smallest scale, in thousandths.</summary>
    public abstract int MinScaleRateNum { get; }

    public abstract int MaxScaleRateNum { get; }

    /// <summary>True when no further copy can be placed.</summary>
    public abstract bool IsInUse { get; }

    /// <summary>New to the player, and not looked at yet.</summary>
    public abstract bool HaveNewTag { get; set; }

    /// <summary>How many copies stand in the pet home.</summary>
    public virtual int HadPlacedDecorateInPetHomePointNum => 0;

    /// <summary>How many copies stand in the small house.</summary>
    public int HadPlacedDecorateInSmallHouseNum => SmallHouseManager.Instance.Data.CountPlaced(this);

    /// <summary>Gets the template of the piece, now or when it was downloaded; null when it can't be had.</summary>
    public abstract void LoadTemplate(Action<SceneObject?> then);
}
