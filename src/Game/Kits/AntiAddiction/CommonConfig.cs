namespace Brenvale.Game.Kits;

/// <summary>How long minors may play and how much they may pay, by the names that the anti-addiction kit uses.</summary>
public sealed record CommonConfig
{
    public int guestTime { get; init; }

    public int nightStrictStart { get; init; }

    public int nightStrictEnd { get; init; }

    public int childCommonTime { get; init; }

    public int childHolidayTime { get; init; }

    public int teenPayLimit { get; init; }

    public int teenMonthPayLimit { get; init; }

    public int youngPayLimit { get; init; }

    public int youngMonthPayLimit { get; init; }

    /// <summary>A builder for the configuration.</summary>
    public sealed class Builder
    {
        private CommonConfig config = new();

        public Builder GuestTime(int value) => With(config with { guestTime = value });

        public Builder NightStrictStart(int value) => With(config with { nightStrictStart = value });

        public Builder NightStrictEnd(int value) => With(config with { nightStrictEnd = value });

        public Builder ChildCommonTime(int value) => With(config with { childCommonTime = value });

        public Builder ChildHolidayTime(int value) => With(config with { childHolidayTime = value });

        public Builder TeenPayLimit(int value) => With(config with { teenPayLimit = value });

        public Builder TeenMonthPayLimit(int value) => With(config with { teenMonthPayLimit = value });

        public Builder YoungPayLimit(int value) => With(config with { youngPayLimit = value });

        public Builder YoungMonthPayLimit(int value) => With(config with { youngMonthPayLimit = value });

        public CommonConfig Build() => config;

        private Builder With(CommonConfig changed)
        {
            config = changed;
            return this;
        }
    }
}
