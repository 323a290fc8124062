using System.Reflection;
using Brenvale.Desktop;

namespace Brenvale.Game.Tests.Framework;

public sealed class FailedStartTests
{
    [Theory]
    [InlineData("--content")]
    [InlineData("--data")]
    public void AGameWithoutAFolderThatItNeedsEndsWithAnErrorCode(string option)
    {
        var file = Path.GetTempFileName();
        Assert.Equal(1, Start("--headless", option, Path.Combine(file, "folder")));
        File.Delete(file);
    }

    private static object? Start(params string[] arguments) =>
        typeof(DataLock).Assembly.EntryPoint!.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [arguments], null);
}
