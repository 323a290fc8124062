using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Lists as JSON of their own, inside an object with the one member "Items".</summary>
public static class JsonHelper
{
    public static string ToJson<T>(T[] array) => Json.Write(new Wrapper<T> { Items = array });

    public static T[] FromJson<T>(string json) => Json.Read<Wrapper<T>>(json).Items;

    private sealed class Wrapper<T>
    {
        public T[] Items = [];
    }
}
