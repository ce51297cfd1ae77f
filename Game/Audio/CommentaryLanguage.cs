/*
 * Names the languages ActiveCommentaryLanguage can hold; English, being zero, is its default.
 */
namespace Game;

public enum CommentaryLanguage { English, Hindi }
