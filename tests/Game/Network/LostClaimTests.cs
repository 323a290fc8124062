/*
 * Checks how LostClaims gives back the id of an earlier claim: Note keeps it under message and
 * content, UuidOf finds it or returns null, and Forget drops it. App.Step moves the time, so the
 * minutes need not be waited for.
 */
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

/// <summary>A claim whose reply was lost is the same request again for a while, so that it is neither refused nor paid twice.</summary>
public sealed class LostClaimTests : IDisposable
{
    private const int Claim = NetMessageId.DAILYTASK_GET_TASK_REWARD;
    private const int SecondsKept = 5 * 60;

    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void OnlyTheSameClaimIsRepeatedAndNotForEver()
    {
        LostClaims.Note(Claim, "task 1", "first");
        // Message and content must both match; a change in either one finds nothing.
        Assert.Equal(("first", null, null),
            (LostClaims.UuidOf(Claim, "task 1"), LostClaims.UuidOf(Claim, "task 2"),
                LostClaims.UuidOf(NetMessageId.WEEKLYTASK_GET_REWARD, "task 1")));

        // 299 seconds and then 301, one on each side of the limit of 300. Asking at 299 does not
        // start the time again.
        stage.App.Step(SecondsKept - 1);
        Assert.Equal("first", LostClaims.UuidOf(Claim, "task 1"));
        stage.App.Step(2);
        Assert.Null(LostClaims.UuidOf(Claim, "task 1"));
    }

    [Fact]
    public void WhatIsAnsweredOrNoClaimIsANewRequestEachTime()
    {
        LostClaims.Note(Claim, "task 1", "first");
        LostClaims.Forget(Claim);
        // Noted like the claim, but this message is not one that LostClaims keeps, so nothing is
        // found.
        LostClaims.Note(NetMessageId.PLAYER_GOODS_SYNGOODS, "coins", "second");
        Assert.Equal((null, null), (LostClaims.UuidOf(Claim, "task 1"), LostClaims.UuidOf(NetMessageId.PLAYER_GOODS_SYNGOODS, "coins")));
    }
}
