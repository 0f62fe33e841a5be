/*
 * Enciphers and deciphers bytes with AES in CBC mode; the string forms wrap the byte forms in
 * UTF-8 and Base64. Key and vector are read once from the metadata of the assembly and serve both
 * directions, so data can only be read with the settings it was written with.
 */
using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Crypt;

/// <summary>The cipher of the saves. Its key and its vector are settings of the build.</summary>
public static class AES
{
    private static readonly byte[] AesKey = Setting(nameof(AesKey));
    private static readonly byte[] AesIV = Setting(nameof(AesIV));

    public static void Encrypt(byte[] buf, out byte[] dst)
    {
        using Aes cipher = Create();
        dst = cipher.EncryptCbc(buf, AesIV);
    }

    /// <summary>The result is as long as the input: zeros follow the text.</summary>
    public static void Decrypt(byte[] val, out byte[] dst)
    {
        using Aes cipher = Create();
        dst = cipher.DecryptCbc(val, AesIV);
        // Deciphering drops the padding, and this fills up its place: 20 bytes of text make 32 of
        // cipher, and come back as 20 and 12 zeros.
        Array.Resize(ref dst, val.Length);
    }

    public static void Encrypt(string text, out string dst)
    {
        Encrypt(Encoding.UTF8.GetBytes(text), out byte[] bytes);
        dst = Convert.ToBase64String(bytes);
    }

    public static void Decrypt(string cryptText, out string dst)
    {
        Decrypt(Convert.FromBase64String(cryptText), out byte[] bytes);
        // Takes off the zeros that the byte form has added, along with any that the text itself
        // began or ended with.
        dst = Encoding.UTF8.GetString(bytes).Trim('\0');
    }

    private static Aes Create()
    {
        var cipher = Aes.Create();
        cipher.Key = AesKey;
        return cipher;
    }

    /// <summary>
    /// Single throws unless exactly one metadata entry has this name, and then the class cannot be
    /// used at all.
    /// </summary>
    private static byte[] Setting(string name) => Encoding.UTF8.GetBytes(typeof(AES).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>().Single(setting => setting.Key == name).Value!);
}
