using System.Buffers.Binary;
using System.Reflection;
using Crypt;

namespace Quorvik.Engine;

/// <summary>Keeps each record of the player in a file of its own: the length of what follows, and the record, enciphered.</summary>
public static class BinaryLoader
{
    internal static SaveFiles Files => World.Current.Own<SaveFiles>();

    public static string GetSavePath(string filename) => Path.Combine(World.Current.Device.DataFolder, filename + ".bytes");

    /// <summary>The number only ever grows, so the larger one counts if another game has saved it too.</summary>
    public static void Save(int number, string filename) => Write(
        filename, data => SaveStream.ReadNumber(data), other => number = Math.Max(number, other), () => SaveStream.Write(number));

    public static void Save<T>(List<T> list, string filename)
        where T : class, new() => Write(filename, SaveStream.ReadList<T>, others => Merge(list, others), () => SaveStream.Write(list));

    /// <summary>Nothing if it was never saved or cannot be read.</summary>
    public static int? LoadInt(string filename) => Read<int?>(filename, data => SaveStream.ReadNumber(data));

    /// <summary>Nothing if it was never saved or cannot be read.</summary>
    public static List<T>? LoadList<T>(string filename)
        where T : class, new() => Read(filename, SaveStream.ReadList<T>);

    /// <summary>For who wants to begin anew. Saves that are there before the first start are no reason: the player may have brought
    /// them along.</summary>
    public static void DeleteAllFiles()
    {
        Files.Forget();
        foreach (string path in Directory.GetFiles(World.Current.Device.DataFolder))
        {
            File.SetAttributes(path, FileAttributes.Normal);
            File.Delete(path);
        }
    }

    /// <summary>Takes over what the player has reached in another game that runs beside this one. Nothing he has reached is ever taken
    /// back, so the larger value counts.</summary>
    private static void Merge<T>(List<T> list, List<T> others)
    {
        FieldInfo[] fields = typeof(T).GetFields();
        foreach (T other in others)
        {
            T? own = list.Find(record => Equals(fields[0].GetValue(record), fields[0].GetValue(other)));
            if (own is null)
            {
                list.Add(other);
                continue;
            }

            foreach (FieldInfo field in fields.Where(field => Comparer.Default.Compare(field.GetValue(other), field.GetValue(own)) > 0))
            {
                field.SetValue(own, field.GetValue(other));
            }
        }
    }

    private static void Write<T>(string filename, Func<byte[], T> read, Action<T> merge, Func<byte[]> write) =>
        Files.Write(GetSavePath(filename), file => read(Decipher(file)), merge, () => Encipher(write()));

    private static T? Read<T>(string filename, Func<byte[], T> read) => Files.Read(GetSavePath(filename), file => read(Decipher(file)));

    private static byte[] Encipher(byte[] data)
    {
        AES.Encrypt(data, out byte[] cipher);
        byte[] length = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(length, cipher.Length);
        return [.. length, .. cipher];
    }

    private static byte[] Decipher(byte[] file)
    {
        int length = BinaryPrimitives.ReadInt32LittleEndian(file);
        AES.Decrypt(file[sizeof(int)..(sizeof(int) + length)], out byte[] data);
        return data;
    }
}
