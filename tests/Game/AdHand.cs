using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Tests;

/// <summary>Gets a test through a rewarded video in a few frames.</summary>
public static class AdHand
{
    /// <summary>After a press on a video button: chooses the video if a ticket is offered, and ends the film at once.</summary>
    /// <param name="toItsEnd">False closes it early, which pays nothing.</param>
    public static void WatchVideo(this Hand hand, bool toItsEnd = true)
    {
        hand.ChooseVideo();
        var app = App.Current;
        app.RunUntil(() => app.World.FindComponent<HouseAd>() != null);
        app.World.FindComponent<HouseAd>()!.Close(toItsEnd);
        app.Frames(3);
    }

    public static void ChooseVideo(this Hand hand)
    {
        if (!UIManager.Instance.IsOpenPanel(GameState.AdPropsUsePanel)) return;
        App.Current.Run(0.3f);
        hand.Click("WatchAdBtn");
    }
}
