using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Operations on files that report what went wrong instead of throwing it.</summary>
public static class FileManager
{
    private const string CopyFailed = "FileManager..CopyFile(string from, string to) ------>";

    /// <summary>The file's text; empty when there is no such file.</summary>
    public static FileCatchData ReadAllText(string path) => Try(() => File.Exists(path) ? File.ReadAllText(path) : "", "");

    /// <summary>Copies a folder over another one, without the files of these names and endings.</summary>
    public static FileCatchData CopyDirectory(
        string from, string to, List<string>? notCopyFile = null, List<string>? notCopyFileSuffix = null, bool OpenLog = false) =>
        Try(() => Copy(from, to, notCopyFile ?? [], notCopyFileSuffix ?? [], OpenLog));

    /// <summary>A missing source is logged and is no failure; a file copied onto itself stays as it is.</summary>
    public static FileCatchData CopyFile(string from, string to)
    {
        var result = Try(() => CopyOver(from, to));
        if (!result.State)
            Log.Error(CopyFailed + (result.Message.Contains("Disk full", StringComparison.Ordinal) ? "b    \n" : "\n") + result.Message);
        return result;
    }

    public static FileCatchData WriteAllText(string path, string text, Encoding? encoding = null) =>
        Try(() => File.WriteAllText(path, text, encoding ?? new UTF8Encoding(false)));

    /// <summary>Deletes a folder with all in it, read-only files too. What links inside lead to stays.</summary>
    public static FileCatchData DeleteDirectory(string path) => Try(() =>
    {
        if (Directory.Exists(path)) Delete(new DirectoryInfo(path));
    });

    /// <summary>Deletes the files that <see cref="GetFiles"/> finds.</summary>
    public static FileCatchData DeleteFiles(string directory, string[]? patterns)
    {
        if (patterns is null) return new FileCatchData(false);
        return Try(() =>
        {
            if (Directory.Exists(directory)) GetFiles(directory, patterns).ForEach(File.Delete);
        });
    }

    /// <summary>The files that match, pattern by pattern, then those of the folders inside.</summary>
    public static List<string> GetFiles(string directory, string[] patterns) =>
    [
        .. patterns.SelectMany(pattern => Directory.GetFiles(directory, pattern)),
        .. Directory.GetDirectories(directory).SelectMany(inner => GetFiles(inner, patterns)),
    ];

    /// <summary>
    /// Adds the files whose extension stands somewhere in <paramref name="extName"/>, such as ".png.jpg", from all folders inside.
    /// </summary>
    public static void GetFile(string path, string extName, List<FileInfo> found) =>
        Find(path, extName, found, SearchOption.AllDirectories);

    private static FileCatchData Try(Action action) => Try(() =>
    {
        action();
        return null;
    });

    private static FileCatchData Try(Func<object?> read, object? ofFailure = null)
    {
        try
        {
            return new FileCatchData(Data: read());
        }
        catch (Exception failure)
        {
            return new FileCatchData(false, failure.Message, ofFailure);
        }
    }

    private static void Copy(string from, string to, List<string> names, List<string> endings, bool isLogged)
    {
        Directory.CreateDirectory(to);
        if (!Directory.Exists(from)) return;

        foreach (var file in Directory.GetFiles(from))
        {
            var name = Path.GetFileName(file);
            if (names.Contains(name) || endings.Exists(name.EndsWith)) continue;
            var target = Path.Combine(to, name);
            File.Copy(file, target, true);
            if (isLogged) Log.Info($"拷贝文件 --->{from}-->{target}");
        }

        foreach (var inner in Directory.GetDirectories(from)) Copy(inner, Path.Combine(to, Path.GetFileName(inner)), names, endings, false);
    }

    private static void Delete(DirectoryInfo directory)
    {
        foreach (var entry in directory.GetFileSystemInfos())
        {
            if (entry is DirectoryInfo { LinkTarget: null } inner)
            {
                Delete(inner);
                continue;
            }

            if (entry.LinkTarget is null) entry.Attributes = FileAttributes.Normal;
            entry.Delete();
        }

        directory.Delete();
    }

    private static void CopyOver(string from, string to)
    {
        if (!File.Exists(from))
        {
            Log.Error("文件 不存在 from = " + from);
            return;
        }

        if (Path.GetFullPath(from) == Path.GetFullPath(to)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(to))!);
        File.Copy(from, to, true);
        Log.Info($"文件 from = {from}; to = {to} ; 复制完成");
    }

    private static void Find(string path, string extName, List<FileInfo> found, SearchOption where)
    {
        try
        {
            var files = new DirectoryInfo(path).GetFiles("*", where);
            found.AddRange(files.Where(file => extName.Contains(file.Extension, StringComparison.OrdinalIgnoreCase)));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("[FileManager][GetFile] 获取文件出错:" + failure.Message);
        }
    }
}
