using Brenvale.Game.Characters;

namespace Brenvale.Game.Shell;

/// <summary>The player gets a pet.</summary>
public sealed class GetPetState() : GainState(StateName.GetPetState, "GetPet")
{
    protected override IShowManager Manager => GetPetManager.Instance;
}
