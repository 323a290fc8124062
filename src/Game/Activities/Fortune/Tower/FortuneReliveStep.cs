namespace Brenvale.Game.Activities.Fortune;

/// <summary>How far a relive by a video or a purchase has got, as the analytics event "ad_request" numbers it.</summary>
public enum FortuneReliveStep
{
    Granted = 3,
    Asked = 4,
    GivenUp = 5,
    Resumed = 6,
}
