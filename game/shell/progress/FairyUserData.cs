/*
 * Gives the fairies a record type of their own, whose full name SaveStream writes into their save.
 */
namespace Tamsel;

public sealed class FairyUserData : CollectibleUserData;
