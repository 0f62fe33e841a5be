/*
 * Writes the records of the format byte by byte, and leaves the reading to NrbfDecoder. Both
 * public Write methods pass their body to the private one, which puts the header before it and the
 * end mark after it. Objects refer to each other by id: the list (1) points to its array (3), and
 * that to the records (4 and up). Names, types and values of the fields come from reflection, so
 * renaming a record class or one of its fields changes what is written and what can be read. The
 * order of the write calls is the format itself.
 */
using System.Formats.Nrbf;
using System.Reflection;

namespace Quorvik.Engine;

/// <summary>The contents of a save in the published format MS-NRBF: a number, or a list of records whose public fields are numbers
/// and flags. Reading makes nothing but these.</summary>
internal static class SaveStream
{
    /// <summary>
    /// The header names this id as the root, so the outermost object has to carry it, be it a list
    /// or a single number.
    /// </summary>
    private const int ListId = 1;
    private const int LibraryId = 2;
    private const int ArrayId = 3;
    /// <summary>
    /// The records count up from here, three of them as 4, 5 and 6, so this has to stay the highest
    /// of the fixed ids.
    /// </summary>
    private const int FirstRecordId = 4;

    /// <summary>Of the room in a list; no game has so many stages. Without it a few bytes could ask for all the memory.</summary>
    private const int MostRecords = 10_000;

    public static byte[] Write(int number) => Write(stream =>
    {
        // A number on its own is stored as an object of class System.Int32 with the single member
        // m_value.
        Begin(stream, SerializationRecordType.SystemClassWithMembersAndTypes, ListId, "System.Int32", "m_value");
        stream.Write((byte)BinaryType.Primitive);
        stream.Write((byte)PrimitiveType.Int32);
        stream.Write(number);
    });

    public static byte[] Write<T>(List<T> list)
        where T : class => Write(stream =>
    {
        string library = typeof(T).Assembly.FullName!;
        // The library has to come before the classes, since they name it only by its id.
        stream.Write((byte)SerializationRecordType.BinaryLibrary);
        stream.Write(LibraryId);
        stream.Write(library);

        Begin(stream, SerializationRecordType.SystemClassWithMembersAndTypes, ListId,
            $"System.Collections.Generic.List`1[[{typeof(T)}, {library}]]", "_items", "_size", "_version");
        // First the kinds of all three members, then the details in the same order: class name and
        // library for _items, Int32 for _size and for _version. Their values follow after that.
        stream.Write([(byte)BinaryType.Class, (byte)BinaryType.Primitive, (byte)BinaryType.Primitive]);
        WriteClass(stream, $"{typeof(T)}[]");
        stream.Write([(byte)PrimitiveType.Int32, (byte)PrimitiveType.Int32]);
        WriteReference(stream, ArrayId);
        stream.Write(list.Count);
        stream.Write(list.Count); // records are only ever added, so this is also the number of changes

        stream.Write((byte)SerializationRecordType.BinaryArray);
        stream.Write(ArrayId);
        stream.Write((byte)0); // one row
        stream.Write(1);
        // The array is as long as the room in the list, not as the number of records. With room
        // for 8 and 5 records, 5 references and 3 nulls follow, and they have to add up to this
        // length.
        stream.Write(list.Capacity);
        stream.Write((byte)BinaryType.Class);
        WriteClass(stream, $"{typeof(T)}");
        for (int i = 0; i < list.Count; i++)
        {
            WriteReference(stream, FirstRecordId + i);
        }

        WriteNulls(stream, list.Capacity - list.Count);
        // Public fields only, inherited ones included. WriteRecord goes through this one array for
        // names, types and values, which keeps the three in step.
        FieldInfo[] fields = typeof(T).GetFields();
        for (int i = 0; i < list.Count; i++)
        {
            WriteRecord(stream, list[i], fields, FirstRecordId + i);
        }
    });

    /// <summary>
    /// The cast throws if the save holds anything but a number.
    /// </summary>
    public static int ReadNumber(byte[] data) => ((PrimitiveTypeRecord<int>)Decode(data)).Value;

    public static List<T> ReadList<T>(byte[] data)
        where T : class, new()
    {
        var root = (ClassRecord)Decode(data);
        var items = (SZArrayRecord<SerializationRecord>)root.GetArrayRecord("_items")!;
        FieldInfo[] fields = typeof(T).GetFields();
        // The limit is checked against the length of the array, empty places included, before the
        // list or the array is made.
        List<T> list = new(items.Length <= MostRecords ? items.Length : throw new FormatException($"it has room for {items.Length} records"));
        // Only the first _size places hold records; the nulls behind them are left out, so item is
        // not null in a save written here.
        foreach (SerializationRecord? item in items.GetArray().Take(root.GetInt32("_size")))
        {
            T record = new();
            foreach (FieldInfo field in fields)
            {
                // Fields are found by name, so their order in the save does not matter here.
                field.SetValue(record, ((ClassRecord)item!).GetRawValue(field.Name));
            }

            list.Add(record);
        }

        return list;
    }

    private static SerializationRecord Decode(byte[] data) => NrbfDecoder.Decode(new MemoryStream(data));

    private static byte[] Write(Action<BinaryWriter> write)
    {
        MemoryStream bytes = new();
        using BinaryWriter stream = new(bytes);
        stream.Write((byte)SerializationRecordType.SerializedStreamHeader);
        stream.Write(ListId);
        stream.Write(-1);
        stream.Write(1); // the version of the format: 1.0
        stream.Write(0);
        write(stream);
        stream.Write((byte)SerializationRecordType.MessageEnd);
        return bytes.ToArray();
    }

    private static void Begin(BinaryWriter stream, SerializationRecordType kind, int id, string name, params string[] members)
    {
        // BinaryWriter puts the length in front of each string, as the format wants it. The number
        // of members comes before their names.
        stream.Write((byte)kind);
        stream.Write(id);
        stream.Write(name);
        stream.Write(members.Length);
        Array.ForEach(members, stream.Write);
    }

    private static void WriteClass(BinaryWriter stream, string name)
    {
        stream.Write(name);
        stream.Write(LibraryId);
    }

    private static void WriteReference(BinaryWriter stream, int id)
    {
        stream.Write((byte)SerializationRecordType.MemberReference);
        stream.Write(id);
    }

    /// <summary>
    /// Picks the shortest form for a run of nulls: none writes nothing, 1 a single byte, 3 the kind
    /// and a byte for the count, 300 the kind and four bytes.
    /// </summary>
    private static void WriteNulls(BinaryWriter stream, int count)
    {
        switch (count)
        {
            case 0:
                break;
            case 1:
                stream.Write((byte)SerializationRecordType.ObjectNull);
                break;
            case < 256:
                stream.Write((byte)SerializationRecordType.ObjectNullMultiple256);
                stream.Write((byte)count);
                break;
            default:
                stream.Write((byte)SerializationRecordType.ObjectNullMultiple);
                stream.Write(count);
                break;
        }
    }

    /// <summary>The first record describes its class, the others refer to it.</summary>
    private static void WriteRecord(BinaryWriter stream, object record, FieldInfo[] fields, int id)
    {
        if (id == FirstRecordId)
        {
            // All names, then all kinds, then all primitive types. For CollectibleUserData the
            // types are Int32, Boolean, Boolean, for level, IsGet and IsUseHint.
            Begin(stream, SerializationRecordType.ClassWithMembersAndTypes, id, $"{record.GetType()}", Array.ConvertAll(fields, field => field.Name));
            Array.ForEach(fields, _ => stream.Write((byte)BinaryType.Primitive));
            Array.ForEach(fields, field => stream.Write((byte)(field.FieldType == typeof(bool) ? PrimitiveType.Boolean : PrimitiveType.Int32)));
            stream.Write(LibraryId);
        }
        else
        {
            stream.Write((byte)SerializationRecordType.ClassWithId);
            stream.Write(id);
            // Points to the first record for names and types, so all records of a list must be of
            // the same class.
            stream.Write(FirstRecordId);
        }

        foreach (FieldInfo field in fields)
        {
            // A flag takes one byte, a number four, as announced in the first record. A field of
            // another type, such as long or string, throws at the cast below.
            if (field.GetValue(record) is bool flag)
            {
                stream.Write(flag);
            }
            else
            {
                stream.Write((int)field.GetValue(record)!);
            }
        }
    }

    /// <summary>
    /// These values go into the file as they are, so they are fixed by the format and not free to
    /// be renumbered.
    /// </summary>
    private enum BinaryType : byte
    {
        Primitive = 0,
        Class = 4,
    }

    private enum PrimitiveType : byte
    {
        Boolean = 1,
        Int32 = 8,
    }
}
