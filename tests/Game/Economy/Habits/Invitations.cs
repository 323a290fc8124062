using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Binds the built-in friend's code, and claims what that pays. This player has no friends to invite.</summary>
internal sealed class Invitations : IHabit
{
    private const int Invite = 1;
    private static readonly int[] rewards = [1001, 1002, 1003];

    public void Practise(EconomyGame game)
    {
        game.Note("invitations");
        game.Tell(INVITE_BIND_CODE, new ReqBindCode(Invite, "BRENVALE"));
        foreach (var reward in rewards) game.Tell(INVITE_GET_REWARD, new ReqGetInviteReward(Invite, reward));
    }
}
