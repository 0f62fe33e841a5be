using System.Globalization;
using Tamsel.Data;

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
        World.Language = lang.ToString();
        messages = MessageTable.Of(World.Content, lang.ToString());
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

    public void SetMessage(Label label, int id) => SetMessage(label, GetMessage(id));

    /// <summary>Thai and Arabic letters are small for their size, so they may grow a little more to fill their room.</summary>
    public void SetMessage(Label label, string message)
    {
        label.Text = message;
        if (language is Language.th or Language.ar)
        {
            label.BestFit.Y += label.FontSize < (language == Language.th ? 24 : 25) ? 2 : 4;
        }
    }

    public void SetMessageAsEnglish(Label label, int id) => SetMessageAsEnglish(label, GetMessage(id));

    public void SetMessageAsEnglish(Label label, string message) => label.Text = message;

    /// <summary>Japanese lines may stand closer.</summary>
    public void SetLineSpacing(Label label) => label.LineSpacing = language == Language.ja ? 0.9f : 1;

    protected override void Init()
    {
        World.FindMessage = FindMessage;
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

    /// <summary>A word is looked up among the texts of the scene that the label stands in, and then among those of all screens.</summary>
    private string FindMessage(string message, SceneObject thing)
    {
        if (int.TryParse(message, CultureInfo.InvariantCulture, out int id))
        {
            return GetMessage(id);
        }

        string? text = null;
        for (SceneObject? scene = thing; scene is not null; scene = scene.Parent)
        {
            text ??= messages.Label(scene.Name, message);
        }

        return text ?? messages.Label("Screens", message) ?? "";
    }
}
