namespace Brenvale.Game.Kits;

/// <summary>What the anti-addiction kit does by itself.</summary>
public sealed record AntiAddictionConfig
{
    public bool useSdkRealName { get; init; }

    public bool useSdkPaymentLimit { get; init; }

    public bool useSdkOnlineTimeLimit { get; init; }

    public bool showSwitchAccountButton { get; init; }

    public bool autoShowTimeLimitDialog { get; init; }

    public bool isLimitCrossAppAuth { get; init; }

    public bool isAllowModify { get; init; }

    public bool isLimitChildPay { get; init; }

    /// <summary>A builder for the configuration.</summary>
    public sealed class Builder
    {
        private AntiAddictionConfig config = new();

        public Builder UseSdkRealName(bool value) => With(config with { useSdkRealName = value });

        public Builder UseSdkPaymentLimit(bool value) => With(config with { useSdkPaymentLimit = value });

        public Builder UseSdkOnlineTimeLimit(bool value) => With(config with { useSdkOnlineTimeLimit = value });

        public Builder ShowSwitchAccountButton(bool value) => With(config with { showSwitchAccountButton = value });

        public Builder AutoShowTimeLimitDialog(bool value) => With(config with { autoShowTimeLimitDialog = value });

        public Builder IsLimitCrossAppAuth(bool value) => With(config with { isLimitCrossAppAuth = value });

        public Builder IsAllowModify(bool value) => With(config with { isAllowModify = value });

        public Builder IsLimitChildPay(bool value) => With(config with { isLimitChildPay = value });

        public AntiAddictionConfig Build() => config;

        private Builder With(AntiAddictionConfig changed)
        {
            config = changed;
            return this;
        }
    }
}
