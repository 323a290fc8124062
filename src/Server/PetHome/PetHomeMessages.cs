using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The messages of the pet home.</summary>
internal sealed class PetHomeMessages : IMessages
{
    public void Map(MessageRoutes routes) => routes.On(NetMessageId.PETHOME_CONFIG_DATA, Read);

    private static Reply<PetHomeConfigResData> Read(Player player, PetHomeConfigReq request) => PetHomeRecord.Of(player);
}
