/*
 * Checks the payment limits for minors at the level of the kit, without any panels, and the
 * builders of its configuration. Begin sets the channel, starts the kit and collects its answers
 * in a list; Pay asks for one amount, runs two frames and compares the answer. A payment counts
 * towards the month only once PaySuccess is called, which Pay does after a permission.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Kits;

public sealed class AntiAddictionTests : KitsTest
{
    /// <summary>
    /// Holds the answers since the last Pay, which empties it first.
    /// </summary>
    private readonly List<CallbackCode> answers = [];

    [Fact]
    public void MinorsPayOnlySoMuchAtOnceAndInAMonth()
    {
        Begin("douyin", AntiAddictionUserType.USER_TYPE_TEEN);
        var refused = 0;
        // A refusal must also reach the store as a failed purchase, or the buyer would be left
        // waiting.
        MethodInvoker.Instance.Listen(PayMgr.Instance.PurchaseFailed, () => refused++);

        // More than 5,000 at once is refused, even with nothing spent yet.
        Pay(6000, CallbackCode.CALLBACK_CODE_PAY_LIMIT);
        Assert.Equal(1, refused);

        // Four times 5,000 is allowed and fills the month to 20,000, so that even 100 more is
        // refused.
        for (var i = 0; i < 4; i++) Pay(5000, CallbackCode.CALLBACK_CODE_PAY_NO_LIMIT);
        Pay(100, CallbackCode.CALLBACK_CODE_PAY_LIMIT);
        // No month is longer than 31 days, so this always lands in a later one and the sum starts
        // again.
        App.Clock.Offset += TimeSpan.FromDays(31);
        for (var i = 0; i < 4; i++) Pay(5000, CallbackCode.CALLBACK_CODE_PAY_NO_LIMIT);
        Pay(100, CallbackCode.CALLBACK_CODE_PAY_LIMIT);
        AntiAddiction.updateUserType((int)AntiAddictionUserType.USER_TYPE_ADULT);
        Pay(60000, CallbackCode.CALLBACK_CODE_PAY_NO_LIMIT);
    }

    /// <summary>
    /// On such a channel neither the question nor the check gives an answer, even for a minor.
    /// </summary>
    [Fact]
    public void OtherChannelsLeaveItToTheStore()
    {
        Begin("xiaomi", AntiAddictionUserType.USER_TYPE_TEEN);
        AntiAddictionManager.Instance.CheckPayLimit(6000, default, default, false);
        AntiAddictionManager.Instance.RestrictCheck();
        App.Frames(2);
        Assert.Empty(answers);
    }

    [Theory]
    [InlineData(typeof(CommonConfig.Builder))]
    [InlineData(typeof(AntiAddictionConfig.Builder))]
    public void EachStepOfABuilderSetsTheValueOfItsName(Type type)
    {
        // A step is a method that returns the builder itself, which leaves out Build and the
        // methods of object.
        foreach (var step in type.GetMethods().Where(method => method.ReturnType == type))
        {
            var builder = Activator.CreateInstance(type);
            // The value has to differ from the defaults, since the changed property is found by
            // its value alone.
            object value = step.GetParameters()[0].ParameterType == typeof(bool) ? true : 7;
            step.Invoke(builder, [value]);
            var config = type.GetMethod("Build")!.Invoke(builder, [])!;
            var changed = config.GetType().GetProperties().Where(property => value.Equals(property.GetValue(config)));
            // Exactly one property may hold the value, so a step that sets the wrong one or a
            // second one fails.
            Assert.Equal(step.Name, Assert.Single(changed).Name, ignoreCase: true);
        }
    }

    /// <summary>
    /// The channel has to be set before Init, and the listener added before any question is asked.
    /// </summary>
    private void Begin(string channel, AntiAddictionUserType age)
    {
        KitSettings.Channel = channel;
        AntiAddictionManager.Instance.Init();
        AntiAddictionManager.Instance.onAntiAddictionResult.Add((code, _) => answers.Add((CallbackCode)code));
        AntiAddiction.updateUserType((int)age);
    }

    /// <summary>Asks for a payment, and makes it when it is allowed.</summary>
    private void Pay(int fen, CallbackCode expected)
    {
        answers.Clear();
        AntiAddictionManager.Instance.CheckPayLimit(fen, default, default, false);
        // The answer comes with a later frame, not from within the call.
        App.Frames(2);
        Assert.Equal([expected], answers);
        if (expected == CallbackCode.CALLBACK_CODE_PAY_NO_LIMIT) AntiAddictionManager.Instance.PaySuccess(fen);
    }
}
