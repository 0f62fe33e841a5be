/*
 * Works out dependencies between the game's classes by reflection on its assembly, and their
 * folders from the portable PDB that lies next to it. For the uses, each type's signatures and
 * decoded method bodies give the raw mentions, which are then taken apart into elements and
 * generic arguments and lifted to their outermost classes. The folders come from two passes over
 * the symbols, first methods and then types. Both results are keyed by outermost class, so that
 * they can be joined.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using Tamsel;

namespace Tests;

/// <summary>Which class of the game uses which, and where they are written, as the compiler has noted it down. What lies within a class counts
/// as that class. A constant leaves no trace of the class that it was taken from.</summary>
internal static class CompiledCode
{
    /// <summary>
    /// DeclaredOnly keeps inherited members out, which would otherwise charge a base class's uses
    /// to its heirs as well.
    /// </summary>
    private const BindingFlags All =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Assembly Game = typeof(GameController).Assembly;

    /// <summary>
    /// Keyed by the signed 16-bit value, so two-byte instructions have negative keys: FE 01 is
    /// found under -511.
    /// </summary>
    private static readonly Dictionary<short, OpCode> Instructions =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    /// <summary>
    /// Library types drop out only after Parts has opened them, so a List of Level still counts as
    /// a use of Level.
    /// </summary>
    public static IEnumerable<(Type User, Type Used)> Uses() => Game.GetTypes()
        .SelectMany(type => Mentions(type).SelectMany(Parts).Select(used => (User: Outermost(type), Used: Outermost(used))))
        .Where(use => use.Used.Assembly == Game && use.User != use.Used).Distinct();

    /// <summary>The folder of each class, counted from game/. What the compiler has added by itself has none.</summary>
    public static Dictionary<Type, string> Folders()
    {
        using MetadataReaderProvider file = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(Game.Location, ".pdb")));
        MetadataReader symbols = file.GetMetadataReader();
        Dictionary<Type, string> folders = [];
        foreach (MethodDebugInformationHandle handle in symbols.MethodDebugInformation)
        {
            // A method without a body, for one, has no document and tells nothing about a folder.
            if (symbols.GetMethodDebugInformation(handle).Document is { IsNil: false } document)
            {
                Add(Game.ManifestModule.ResolveMethod(MetadataTokens.GetToken(handle.ToDefinitionHandle()))!.DeclaringType!, document);
            }
        }

        // a class without a line of code has a note of its own, which begins with the number of its file
        foreach (CustomDebugInformation note in symbols.CustomDebugInformation.Select(symbols.GetCustomDebugInformation))
        {
            if (note.Parent.Kind == HandleKind.TypeDefinition && symbols.GetGuid(note.Kind) == new Guid("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3"))
            {
                Add(Game.ManifestModule.ResolveType(MetadataTokens.GetToken(note.Parent)),
                    MetadataTokens.DocumentHandle(symbols.GetBlobReader(note.Value).ReadCompressedInteger()));
            }
        }

        return folders;

        void Add(Type type, DocumentHandle document)
        {
            string path = symbols.GetString(symbols.GetDocument(document).Name).Replace('\\', '/');
            // "C:\work\game\board\Cell.cs" gives "board".
            string folder = path[(path.LastIndexOf("/game/") + 6)..path.LastIndexOf('/')];
            if (!folder.StartsWith("obj/"))
            {
                // The first folder found stays, so a class's methods take precedence over its
                // note.
                folders.TryAdd(Outermost(type), folder);
            }
        }
    }

    /// <summary>
    /// Constructors are no MethodInfo, so parameters and bodies are gathered through MethodBase.
    /// Properties count through their accessors. The null base of an interface vanishes in Parts.
    /// </summary>
    private static IEnumerable<Type?> Mentions(Type type) =>
    [
        type.BaseType,
        .. type.GetInterfaces(),
        .. type.GetFields(All).Select(field => field.FieldType),
        .. type.GetMethods(All).Select(method => method.ReturnType),
        .. type.GetMembers(All).OfType<MethodBase>().SelectMany(method =>
            method.GetParameters().Select(parameter => parameter.ParameterType).Concat(MentionsInBody(method))),
    ];

    private static IEnumerable<Type?> MentionsInBody(MethodBase method)
    {
        // Abstract and extern methods have no body, and the empty array ends the loop at once.
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        // Tokens in generic code may refer to type parameters, which cannot be resolved without
        // these arguments.
        Type[] typeArguments = method.DeclaringType!.GetGenericArguments();
        Type[] methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (int i = 0; i < code.Length;)
        {
            OpCode instruction = Instructions[code[i] == 0xFE ? (short)(0xFE00 | code[i + 1]) : code[i]];
            i += instruction.Size;
            if (instruction.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
            {
                MemberInfo member = method.Module.ResolveMember(BitConverter.ToInt32(code, i), typeArguments, methodArguments)!;
                // A cast or typeof names the type itself; a call or field access counts for the
                // class that declares the member.
                yield return member as Type ?? member.DeclaringType;
                foreach (Type argument in member is MethodInfo { IsGenericMethod: true } called ? called.GetGenericArguments() : [])
                {
                    yield return argument;
                }
            }

            // The step must match the operand's length exactly, or operand bytes would be read as
            // instructions. A switch holds a count and then that many 4-byte targets: three
            // targets take 4 + 12 = 16 bytes.
            i += instruction.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + (4 * BitConverter.ToInt32(code, i)),
                _ => 4,
            };
        }
    }

    /// <summary>A type with all that its brackets name.</summary>
    private static IEnumerable<Type> Parts(Type? type) => type switch
    {
        null => [],
        { HasElementType: true } => Parts(type.GetElementType()),
        _ => [type, .. type.GetGenericArguments().SelectMany(Parts)],
    };

    /// <summary>
    /// Closures and iterators are compiled into nested classes, so this also leads their code back
    /// to the class it was written in.
    /// </summary>
    private static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;
}
