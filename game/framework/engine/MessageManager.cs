namespace Quorvik.Engine;

/// <summary>Every text the player reads, in his language.</summary>
public sealed class MessageManager : SceneSingleton<MessageManager>
{
    private const string PLAYERPREF_LANGUAGE_SETTINGS = "LanguageSettings";

    private MessageTable messages = null!;

    /// <summary>The names are those in the text files. What the player has chosen is kept by number; 0 follows the system.</summary>
    public enum Language
    {
        en = 1,
        ja,
        es,
        fr,
        de,
        it,
        pt,
        ru,
        ko,
        ar,
        zh_CN,
        zh_TW,
        idn,
        th,
        vi,
        tr,
    }

    public Language language { get; private set; }

    public void SetSystemLanguage() => SetLanguage(World.Device.Language.Split('-', '_') switch
    {
        ["zh", .. string[] variant] => variant.Any(part => part is "Hant" or "TW" or "HK" or "MO") ? Language.zh_TW : Language.zh_CN,
        ["id", ..] => Language.idn,
        [string code, ..] => Enum.TryParse(code, out Language known) ? known : Language.en,
        _ => Language.en,
    });

    /// <summary>Labels go on showing what they show until they are set again.</summary>
    public void SetLanguage(Language lang)
    {
        language = lang;
        messages = new MessageTable(World.Content, lang.ToString());
    }

    public void SaveLanguageSettings(Language lang) => World.Preferences.Set(PLAYERPREF_LANGUAGE_SETTINGS, (int)lang);

    public string GetMessage(int id) => messages[id] ?? "";

    /// <summary>A text with one placeholder, such as {num}, filled in.</summary>
    public string GetMessage(int id, string k, string v) => GetMessage(id, [k], [v]);

    public string GetMessage(int id, string[] ks, string[] vs)
    {
        string? message = messages[id];
        for (int i = 0; i < ks.Length; i++)
        {
            message = message?.Replace($"{{{ks[i]}}}", vs[i]);
        }

        return message ?? $"None {id}";
    }

    protected override void Init()
    {
        var chosen = (Language)World.Preferences.GetInt(PLAYERPREF_LANGUAGE_SETTINGS);
        if (Enum.IsDefined(chosen))
        {
            SetLanguage(chosen);
        }
        else
        {
            SetSystemLanguage();
        }
    }
}
