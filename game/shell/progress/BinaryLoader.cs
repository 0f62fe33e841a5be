using System.Buffers.Binary;
using Crypt;
using Platform.Scene;

namespace Quorvik.Engine;

/// <summary>Keeps each record of the player in a file of its own: the length of what follows, and the record, enciphered.</summary>
public static class BinaryLoader
{
    private static SaveFiles Files => World.Current.Own<SaveFiles>();

    public static string GetSavePath(string filename) => Path.Combine(World.Current.Device.DataFolder, filename + ".bytes");

    public static void Save(int number, string filename) => Save(SaveStream.Write(number), filename);

    public static void Save<T>(List<T> list, string filename)
        where T : class => Save(SaveStream.Write(list), filename);

    /// <summary>Nothing if it was never saved, or cannot be read.</summary>
    public static int? LoadInt(string filename) => Load<int?>(filename, data => SaveStream.ReadNumber(data));

    /// <summary>Nothing if it was never saved, or cannot be read.</summary>
    public static List<T>? LoadList<T>(string filename)
        where T : class, new() => Load(filename, SaveStream.ReadList<T>);

    /// <summary>Removes every file of the folder.</summary>
    public static void DeleteAllFiles()
    {
        foreach (string path in Directory.GetFiles(World.Current.Device.DataFolder))
        {
            File.SetAttributes(path, FileAttributes.Normal);
            File.Delete(path);
        }
    }

    private static void Save(byte[] data, string filename)
    {
        AES.Encrypt(data, out byte[] cipher);
        byte[] file = new byte[sizeof(int) + cipher.Length];
        BinaryPrimitives.WriteInt32LittleEndian(file, cipher.Length);
        cipher.CopyTo(file, sizeof(int));
        Files.Write(GetSavePath(filename), file);
    }

    private static T? Load<T>(string filename, Func<byte[], T> read)
    {
        string path = GetSavePath(filename);
        if (!File.Exists(path))
        {
            return default;
        }

        try
        {
            byte[] file = File.ReadAllBytes(path);
            AES.Decrypt(file[sizeof(int)..(sizeof(int) + BinaryPrimitives.ReadInt32LittleEndian(file))], out byte[] data);
            return read(data);
        }
        catch (Exception)
        {
            Files.KeepAside(path);
            return default;
        }
    }
}
