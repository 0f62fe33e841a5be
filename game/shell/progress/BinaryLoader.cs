using System.Buffers.Binary;
using Crypt;
using Platform.Scene;

namespace Quorvik.Engine;

/// <summary>Keeps each record of the player in a file of its own: the length of what follows, and the record, enciphered.</summary>
public static class BinaryLoader
{
    internal static SaveFiles Files => World.Current.Own<SaveFiles>();

    public static string GetSavePath(string filename) => Path.Combine(World.Current.Device.DataFolder, filename + ".bytes");

    public static void Save(int number, string filename) => Write(SaveStream.Write(number), filename);

    public static void Save<T>(List<T> list, string filename)
        where T : class => Write(SaveStream.Write(list), filename);

    /// <summary>Nothing if it was never saved or cannot be read.</summary>
    public static int? LoadInt(string filename) => Read<int?>(filename, data => SaveStream.ReadNumber(data));

    /// <summary>Nothing if it was never saved or cannot be read.</summary>
    public static List<T>? LoadList<T>(string filename)
        where T : class, new() => Read(filename, SaveStream.ReadList<T>);

    /// <summary>For who wants to begin anew. Saves that are there before the first start are no reason: the player may have brought
    /// them along.</summary>
    public static void DeleteAllFiles()
    {
        foreach (string path in Directory.GetFiles(World.Current.Device.DataFolder))
        {
            File.SetAttributes(path, FileAttributes.Normal);
            File.Delete(path);
        }
    }

    private static void Write(byte[] data, string filename)
    {
        AES.Encrypt(data, out byte[] cipher);
        byte[] length = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(length, cipher.Length);
        Files.Write(GetSavePath(filename), [.. length, .. cipher]);
    }

    private static T? Read<T>(string filename, Func<byte[], T> read) => Files.Read(GetSavePath(filename), file =>
    {
        int length = BinaryPrimitives.ReadInt32LittleEndian(file);
        AES.Decrypt(file[sizeof(int)..(sizeof(int) + length)], out byte[] data);
        return read(data);
    });
}
